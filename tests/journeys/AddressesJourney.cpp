/*
 * Compares the game's table of server addresses with the routes of the local server, so that an
 * address without a route is found here and not as a failure in some other journey. Addresses
 * listed as not played are left out.
 */
#include "api/ApiConfig.h"
#include "server/ServerFixture.h"

using namespace Trovenna;

namespace {

/// What no screen of the game asks for, and so the local server doesn't play.
const QStringList NotPlayed{"",
                            "/auth/mobile-login",
                            "/debug/race/master-data",
                            "/exchange/claim-dorra",
                            "/exchange/claim-zomi",
                            "/races/race-class",
                            "/samples",
                            "/samples/{0}",
                            "/statistic-races",
                            "/stream/data/flux",
                            "/test/race/{0}",
                            "/test/socket",
                            "/user/available-horse/list"};

struct AddressesJourney : ServerFixture {};

}  // namespace

TEST_F(AddressesJourney, TheLocalServerHasEveryAddressThatTheGameCalls) {
    QStringList missing;
    for (const QString& path : ApiConfig::APIConfig)
        if (!NotPlayed.contains(path) && !server->Api().Has(path)) missing << path;
    // Sorted and joined, so that a failure names all missing paths at once and in a steady order.
    missing.sort();
    EXPECT_EQ(missing.join("\n").toStdString(), "") << "a route in server/ is missing";
}
