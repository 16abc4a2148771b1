#include <gtest/gtest.h>

#include <QDir>
#include <QTemporaryDir>

#include "engine/Log.h"
#include "engine/device/qt/DeviceServices.h"
#include "engine/device/qt/QtFiles.h"
#include "engine/device/qt/QtPreferences.h"
#include "engine/device/qt/QtSecrets.h"

namespace {

constexpr QFile::Permissions Others = QFile::ReadGroup | QFile::WriteGroup | QFile::ExeGroup |
                                      QFile::ReadOther | QFile::WriteOther | QFile::ExeOther;

class StorageTest : public testing::Test {
protected:
    StorageTest() {
        engine::Log::SetListener([this](engine::Log::Level, const QString& text) { log << text; });
    }
    ~StorageTest() override { engine::Log::SetListener(nullptr); }

    QString Path(const QString& name) const { return folder.filePath(name); }

    QTemporaryDir folder;
    QStringList log;
};

TEST_F(StorageTest, PreferencesAreOnDiskAtOnce) {
    const QString path = Path("new/preferences.ini");
    const QString text = "a,b;c = \"é\"\n@x%2F\\";
    engine::QtPreferences first(path);
    first.Set("is_login_by_wallet", 1);
    first.Set("KeyMusic", 0.1);
    first.Set("data", text);
    first.Set("General/odd key", "");
    first.Set("gone", "x");
    first.Delete("gone");

    const engine::QtPreferences second(path);  // as after a crash of the first
    EXPECT_EQ(second.GetInt("is_login_by_wallet"), 1);
    EXPECT_EQ(second.GetNumber("KeyMusic"), 0.1);
    EXPECT_EQ(second.GetText("data"), text);
    EXPECT_TRUE(second.Has("General/odd key"));
    EXPECT_FALSE(second.Has("gone"));
}

TEST_F(StorageTest, FilesAreReplacedWhole) {
    engine::QtFiles files(Path("data"), Path("configuration"));
    EXPECT_FALSE(files.Read("data.txt"));
    EXPECT_TRUE(files.Write("data.txt", QByteArray("a\0b", 3)));
    EXPECT_TRUE(files.Write("data.txt", "new"));
    EXPECT_EQ(files.Read("data.txt"), QByteArray("new"));
    EXPECT_EQ(QDir(Path("data")).entryList(QDir::Files | QDir::Hidden), QStringList("data.txt"));
    EXPECT_FALSE(QFile::permissions(Path("data/data.txt")) & Others);

    files.Delete("data.txt");
    EXPECT_FALSE(files.Read("data.txt"));

    ASSERT_TRUE(QDir().mkdir(Path("data/taken")));
    EXPECT_FALSE(files.Write("taken", "x"));
}

TEST_F(StorageTest, AFilesNameIsNoPath) {
    engine::QtFiles files(Path("data"), Path("data"));
    ASSERT_TRUE(files.Write("inside", "x"));
    QFile outside(Path("outside"));
    ASSERT_TRUE(outside.open(QFile::WriteOnly));
    for (const QString& name :
         {QString("../outside"), QString("./inside"), Path("outside"), QString("..\\outside"), QString(".."),
          QString("."), QString(), QString("inside") + QChar()}) {
        EXPECT_FALSE(files.Read(name)) << name.toStdString();
        EXPECT_FALSE(files.ReadConfiguration(name)) << name.toStdString();
        EXPECT_FALSE(files.Write(name, "y")) << name.toStdString();
        files.Delete(name);
    }
    EXPECT_TRUE(outside.exists());
    EXPECT_EQ(files.Read("inside"), QByteArray("x"));
}

TEST_F(StorageTest, ConfigurationIsForItsOwnerOnly) {
    const engine::QtFiles files(Path("data"), Path("."));
    EXPECT_FALSE(files.ReadConfiguration("api_key.txt"));
    EXPECT_TRUE(log.isEmpty());

    QFile file(Path("api_key.txt"));
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write("secret");
    file.close();
    file.setPermissions(QFile::ReadOwner | QFile::WriteOwner | QFile::ReadOther);
    EXPECT_FALSE(files.ReadConfiguration("api_key.txt"));
    ASSERT_EQ(log.size(), 1);
    EXPECT_TRUE(log[0].contains("api_key.txt"));
    EXPECT_FALSE(log[0].contains("secret"));

    file.setPermissions(QFile::ReadOwner);
    EXPECT_EQ(files.ReadConfiguration("api_key.txt"), QByteArray("secret"));
}

TEST_F(StorageTest, TheGameKeepsEverythingInItsFolder) {
    const engine::DeviceOptions options{
        .dataFolder = Path("game"), .configurationFolder = Path("."), .useKeyring = false, .phone = {}};
    for (const bool isRestarted : {false, true}) {
        const engine::Services device = engine::MakeDeviceServices(options);
        EXPECT_EQ(device.preferences->Has("Sound"), isRestarted);
        EXPECT_EQ(device.secrets->Get("token").has_value(), isRestarted);
        EXPECT_EQ(device.files->Read("data.txt").has_value(), isRestarted);
        device.preferences->Set("Sound", 1);
        device.secrets->Set("token", "1");
        device.files->Write("data.txt", "1");
    }
    EXPECT_EQ(QDir(folder.path()).entryList(QDir::AllEntries | QDir::Hidden | QDir::NoDotAndDotDot),
              QStringList("game"));
}

/// A keyring that outlives the game and can be taken away.
struct FakeKeyring : engine::Keyring {
    struct Content {
        QString text;
        bool answers = true;
    };
    explicit FakeKeyring(Content& content) : content(content) {}
    std::optional<QString> Read() override {
        return content.answers ? std::optional(content.text) : std::nullopt;
    }
    bool Write(const QString& text) override {
        if (content.answers) content.text = text;
        return content.answers;
    }
    Content& content;
};

class SecretsTest : public StorageTest {
protected:
    /// As in a new start of the game.
    engine::QtSecrets Start() { return {path, std::make_unique<FakeKeyring>(keyring)}; }

    const QString path = Path("private/secrets.json");
    FakeKeyring::Content keyring;
};

TEST_F(SecretsTest, AreKeptByTheKeyring) {
    Start().Set("token", "é\"1");
    EXPECT_FALSE(QFile::exists(path));
    EXPECT_EQ(Start().Get("token"), QString("é\"1"));
    EXPECT_FALSE(Start().Get("other"));
    Start().Delete("token");
    EXPECT_FALSE(Start().Get("token"));
}

TEST_F(SecretsTest, AreInAPrivateFileWhileNoKeyringAnswers) {
    keyring.answers = false;
    Start().Set("token", "1");
    EXPECT_EQ(Start().Get("token"), QString("1"));
    EXPECT_EQ(engine::QtSecrets(path, nullptr).Get("token"), QString("1"));
    EXPECT_FALSE(QFile::permissions(path) & Others);
    EXPECT_FALSE(QFile::permissions(Path("private")) & Others);
}

TEST_F(SecretsTest, TheLatestOnesCountWhenTheKeyringComesBack) {
    Start().Set("token", "old");
    keyring.answers = false;
    Start().Set("token", "new");
    keyring.answers = true;
    EXPECT_EQ(Start().Get("token"), QString("new"));
    Start().Set("password", "x");  // from now on the keyring has them all
    EXPECT_FALSE(QFile::exists(path));
    EXPECT_EQ(Start().Get("token"), QString("new"));
}

}  // namespace
