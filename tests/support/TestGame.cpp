/*
 * Builds the fake device and moves it in step with the world. The world receives the services,
 * while the test keeps plain pointers to them that own nothing. Time moves first in a frame, so
 * alarms ring and known answers arrive before the world takes its step.
 */
#include "support/TestGame.h"

namespace {

template <class Test, class Service>
Test* Make(std::unique_ptr<Service>& service) {
    auto made = std::make_unique<Test>();
    Test* const test = made.get();
    service = std::move(made);
    return test;
}

}  // namespace

TestGame::TestGame() : world(MakeServices()) {
    engine::Log::SetEnabled(true);
    engine::Log::SetListener([this](engine::Log::Level, const QString& text) { log << text; });
}

TestGame::~TestGame() {
    // The listener holds `this`, and the log outlives the game.
    engine::Log::SetListener(nullptr);
}

engine::Services TestGame::MakeServices() {
    engine::Services services;
    time = Make<TestTime>(services.time);
    http = Make<TestHttp>(services.http);
    sockets = Make<TestWebSockets>(services.sockets);
    preferences = Make<TestPreferences>(services.preferences);
    secrets = Make<TestSecrets>(services.secrets);
    files = Make<TestFiles>(services.files);
    phone = Make<TestPhone>(services.phone);
    audio = Make<TestAudio>(services.audio);
    Make<TestBackground>(services.background);
    return services;
}

void TestGame::Frame(double seconds) {
    time->Pass(seconds);
    http->AnswerKnown();
    world.Step(seconds);
}

void TestGame::Run(double seconds) {
    // Sixtieths don't add up exactly; without the margin a rounding error could cost one frame too
    // many.
    const double end = time->sinceStart + seconds;
    while (time->sinceStart < end - 1e-9) Frame();
}

void TestGame::Background(double seconds) {
    world.Pause();
    time->Pass(seconds);
    world.Resume();
    world.Step(0, seconds);
}
