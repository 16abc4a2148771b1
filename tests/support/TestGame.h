#pragma once

#include <QStringList>
#include <ostream>

#include "engine/Log.h"
#include "engine/World.h"
#include "support/TestDevice.h"

/// Shows texts in the messages of failed tests.
inline void PrintTo(const QString& text, std::ostream* out) {
    *out << '"' << text.toStdString() << '"';
}

/// A running game without a window, on a clock that only the test moves.
class TestGame {
public:
    TestGame();
    ~TestGame();

    /// Runs frames of a sixtieth of a second until at least so much time has passed.
    void Run(double seconds);
    void Frame(double seconds = 1.0 / 60);

    /// Leaves the game in the background for a while, as a phone does: no frame runs meanwhile.
    void Background(double seconds);

    /// An object of its own with one component on it.
    template <class T, class... Arguments>
    T& Add(Arguments&&... arguments) {
        return world.scenes.Active().Add("test").Add<T>(std::forward<Arguments>(arguments)...);
    }

private:
    engine::Services MakeServices();

public:
    TestTime* time;
    TestHttp* http;
    TestWebSockets* sockets;
    TestPreferences* preferences;
    TestSecrets* secrets;
    TestFiles* files;
    TestPhone* phone;
    TestAudio* audio;
    QStringList log;
    struct : engine::Referable {
    } owner;  ///< of the test's own callbacks and listeners
    engine::World world;
};
