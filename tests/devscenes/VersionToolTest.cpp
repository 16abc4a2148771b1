/*
 * Runs the version tool as a process of its own in a temporary project folder and judges it by its
 * exit code, its output and the file it leaves. The tests put a version file in place, run a
 * command there and compare the file's text with what is expected.
 */
#include <gtest/gtest.h>

#include <QDir>
#include <QProcess>
#include <QTemporaryDir>

namespace {

struct VersionToolTest : testing::Test {
    VersionToolTest() { QDir(project.path()).mkdir("assets"); }

    void Write(const QByteArray& text) {
        ASSERT_TRUE(file.open(QFile::WriteOnly));
        file.write(text);
        file.close();
    }
    std::string Read() {
        QFile now(file.fileName());
        // The word keeps a file that isn't there apart from an empty one, which is among the
        // broken cases.
        return now.open(QFile::ReadOnly) ? now.readAll().toStdString() : "missing";
    }
    bool Run(const QString& command) {
        tool.setWorkingDirectory(project.path());
        tool.start(VERSION_TOOL, {command});
        // A crash or a hang fails the test here, whereas a non-zero exit code is a result that
        // callers may expect.
        EXPECT_TRUE(tool.waitForFinished() && tool.exitStatus() == QProcess::NormalExit);
        return tool.exitCode() == 0;
    }

    QTemporaryDir project;
    QFile file{project.filePath("assets/VersionCode.json")};
    QProcess tool;
};

QByteArray VersionText(int major, int minor, const QString& build, int code) {
    // Compared as a whole, so key names, their order and the final newline must match what the
    // tool writes.
    return QString(R"({"MajorVersion":%1,"MirnorVersion":%2,"BuildVersion":"%3","CodeVersion":%4})"
                   "\n")
        .arg(major)
        .arg(minor)
        .arg(build)
        .arg(code)
        .toUtf8();
}

}  // namespace

TEST_F(VersionToolTest, EachCommandRaisesOnlyItsPart) {
    // The build is text: UpBuild makes "71" of "7", not "8". Raising a part leaves the lower ones
    // alone: 1.2 becomes 2.2, not 2.0.
    const std::pair<QString, QByteArray> cases[] = {{"UpMajor", VersionText(2, 2, "7", 4)},
                                                    {"UpMirnor", VersionText(1, 3, "7", 4)},
                                                    {"UpBuild", VersionText(1, 2, "71", 4)},
                                                    {"UpRevision", VersionText(1, 2, "7", 5)},
                                                    {"RefresFromJsonFile", VersionText(1, 2, "7", 4)},
                                                    {"ReadVersion", VersionText(1, 2, "7", 4)}};
    for (const auto& [command, expected] : cases) {
        Write(VersionText(1, 2, "7", 4));
        EXPECT_TRUE(Run(command));
        EXPECT_EQ(Read(), expected.toStdString());
    }
    // ReadVersion must stay the last command in the table, since its output is read here.
    EXPECT_EQ(tool.readAllStandardOutput(), VersionText(1, 2, "7", 4));
    EXPECT_FALSE(Run("UpAll"));
}

TEST_F(VersionToolTest, AMissingOrBrokenFileFailsAndStaysAsItIs) {
    EXPECT_FALSE(Run("UpMajor"));
    EXPECT_EQ(Read(), "missing");
    // In turn: empty, cut off, not an object, and with a text where the code should be a number.
    for (const char* broken :
         {"", R"({"MajorVersion":1,)", "[1]", R"({"MajorVersion":1,"CodeVersion":"four"})"}) {
        Write(broken);
        EXPECT_FALSE(Run("UpMajor")) << broken;
        EXPECT_EQ(Read(), broken);
        EXPECT_TRUE(tool.readAllStandardError().contains("VersionCode.json"));
    }
}
