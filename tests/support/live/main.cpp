#include <gtest/gtest.h>

#include <QGuiApplication>

/// These tests talk to real sockets, files and threads, so they need a real event loop.
int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName("Trovenna tests");
    return RUN_ALL_TESTS();
}
