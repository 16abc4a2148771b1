#include <gmock/gmock.h>

#include "restless/Passenger.h"
#include "server/SampleWorld.h"

namespace {

struct BadLineTest : Passenger, testing::WithParamInterface<int> {};

}  // namespace

/// For many more: PASSENGER_SEED=100 PASSENGER_ERRANDS=20 PASSENGER_WANTS="own race" test_restless
/// --gtest_filter='*Train*'. PASSENGER_TELLS=1 prints each move as it is made.
TEST_P(BadLineTest, OnATrainNothingIsPaidBlindAndTheScreenTellsTheTruth) {
    Start(":memory:", TROVENNA_ASSETS);
    server::AddSampleWorld(server->World());
    Begin(qEnvironmentVariableIntValue("PASSENGER_SEED") + GetParam(),
          qEnvironmentVariable("PASSENGER_WANTS"));
    for (int left = qEnvironmentVariable("PASSENGER_ERRANDS", "4").toInt(); left > 0; --left) RunErrand();
    EXPECT_THAT(Faults(), testing::IsEmpty()) << Trail().toStdString();
}

INSTANTIATE_TEST_SUITE_P(Seeds, BadLineTest, testing::Range(0, 6));
