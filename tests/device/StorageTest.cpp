/*
 * Checks that preferences, secrets and files survive restarts, crashes, full disks and a missing
 * or locked keyring. Each test works in a temporary folder of its own and plays a restart by
 * making a new object on the same path, which knows only what the earlier one has stored. Log
 * lines are collected for the length of a test, so that their content can be checked too.
 * FakeKeyring stands in for the system's keyring, with its content held outside so that it
 * outlasts each start.
 */
#include <gtest/gtest.h>

#include <sys/resource.h>

#include <QDir>
#include <QSettings>
#include <QTemporaryDir>
#include <csignal>

#include "WaitFor.h"
#include "engine/Log.h"
#include "engine/device/qt/DeviceServices.h"
#include "engine/device/qt/QtFiles.h"
#include "engine/device/qt/QtPreferences.h"
#include "engine/device/qt/QtSecrets.h"
#include "engine/device/qt/SystemKeyring.h"

namespace {

// All rights of anyone but the owner. A file is private if none of these bits is set.
constexpr QFile::Permissions Others = QFile::ReadGroup | QFile::WriteGroup | QFile::ExeGroup |
                                      QFile::ReadOther | QFile::WriteOther | QFile::ExeOther;

class StorageTest : public testing::Test {
protected:
    StorageTest() {
        engine::Log::SetListener([this](engine::Log::Level, const QString& text) { log << text; });
    }
    // The listener points to this object, so it must be removed before the next test logs
    // anything.
    ~StorageTest() override { engine::Log::SetListener(nullptr); }

    QString Path(const QString& name) const { return folder.filePath(name); }

    QTemporaryDir folder;
    QStringList log;
};

TEST_F(StorageTest, PreferencesAreOnDiskAtOnce) {
    // The folder "new" doesn't exist yet and has to be made by the first write.
    const QString path = Path("new/preferences.json");
    // Quotes, a line break, a backslash and an é would all break a file that doesn't escape them.
    const QString text = "a,b;c = \"é\"\n@x%2F\\";
    engine::QtPreferences first(path);
    first.Set("is_login_by_wallet", 1);
    first.Set("KeyMusic", 0.1);
    first.Set("data", text);
    first.Set("General/odd key", "");
    first.Set("gone", "x");
    first.Delete("gone");

    // The first object is still alive here, so nothing can have been saved by its destructor.
    const engine::QtPreferences second(path);  // as after a crash of the first
    EXPECT_EQ(second.GetInt("is_login_by_wallet"), 1);
    EXPECT_EQ(second.GetNumber("KeyMusic"), 0.1);
    EXPECT_EQ(second.GetText("data"), text);
    // An empty text is still a value, unlike a deleted one.
    EXPECT_TRUE(second.Has("General/odd key"));
    EXPECT_FALSE(second.Has("gone"));
    EXPECT_FALSE(QFile::permissions(path) & Others);
}

TEST_F(StorageTest, AVolumeIsOnDiskOnceItsSliderRests) {
    const QString path = Path("preferences.json");
    // Reads through a new object each time, so it sees what is on disk and not what the other one
    // remembers.
    const auto kept = [&] { return engine::QtPreferences(path).GetNumber("Sound"); };
    {
        engine::QtPreferences preferences(path);
        // SetOften changes the value in memory at once but puts off writing, so a moving slider
        // doesn't write at every step. Right after it there is no file yet.
        for (const double volume : {0.2, 0.3, 0.4}) preferences.SetOften("Sound", volume);
        EXPECT_EQ(preferences.GetNumber("Sound"), 0.4);
        EXPECT_FALSE(QFile::exists(path));
        EXPECT_TRUE(WaitFor([&] { return kept() == 0.4; }));
        // The destructor has to write what is still put off, or the last change would be lost.
        preferences.SetOften("Sound", 0.5);  // and the game is closed
    }
    EXPECT_EQ(kept(), 0.5);
}

TEST_F(StorageTest, PreferencesOfEarlierBuildsAreTakenOver) {
    {
        // QSettings writes its file at the latest when it is destroyed, hence the inner block.
        QSettings old(Path("preferences.ini"), QSettings::IniFormat);
        old.setValue("Address", "ana@trovenna.example");
        old.setValue("PushNotification", 0);
    }
    // The first start moves the values into the new file and removes the old one. The second has
    // only the new file to read from.
    for (int start = 0; start < 2; ++start) {
        const engine::QtPreferences preferences(Path("preferences.json"));
        EXPECT_EQ(preferences.GetText("Address"), "ana@trovenna.example");
        // The default differs from the stored 0, so a value that was lost would show.
        EXPECT_EQ(preferences.GetInt("PushNotification", 1), 0);
        EXPECT_FALSE(QFile::exists(Path("preferences.ini")));
    }
}

/// While it lives, no file can get any longer, as on a full disk.
struct FullDisk {
    FullDisk() {
        // Going over the limit raises this signal, which by default ends the process. Ignored, it
        // lets the write fail with an error instead.
        signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &before);
        // Only the soft limit drops to 0. The hard one stays, as a process without special rights
        // couldn't raise it again afterwards.
        const rlimit none{0, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &before); }
    rlimit before{};
};

TEST_F(StorageTest, AFullDiskTakesNothingAway) {
    const auto start = [&] {
        return engine::MakeDeviceServices(
            {.dataFolder = folder.path(), .configurationFolder = {}, .useKeyring = false, .phone = {}});
    };
    {
        const engine::Services device = start();
        device.preferences->Set("Sound", 1);
        device.secrets->Set("token", "1");
        device.files->Write("data.txt", "1");

        struct : engine::Referable {
        } listener;
        int failures = 0;
        device.preferences->failed.AddListener(&listener, [&] { ++failures; });
        device.secrets->failed.AddListener(&listener, [&] { ++failures; });
        // As it is declared last, the limit is lifted before device is destroyed. Even then the
        // failed values must not be written, since the next start expects each 1 again.
        const FullDisk fullDisk;
        device.preferences->Set("Sound", 2);
        device.secrets->Set("token", "2");
        EXPECT_FALSE(device.files->Write("data.txt", "2"));
        // Preferences and secrets each report one failure through their signal. A file's failure
        // is told by Write's result instead.
        EXPECT_EQ(failures, 2);
    }
    const engine::Services device = start();
    EXPECT_EQ(device.preferences->GetInt("Sound"), 1);
    EXPECT_EQ(device.secrets->Get("token"), QString("1"));
    EXPECT_EQ(device.files->Read("data.txt"), QByteArray("1"));
}

TEST_F(StorageTest, AFullDiskKeepsNobodySignedIn) {
    const QString path = Path("private/secrets.json");
    {
        engine::QtSecrets secrets(path, nullptr);
        secrets.Set("token", "1");
        secrets.Set("password", "2");
        const FullDisk fullDisk;
        // Deleting means writing the remaining secrets anew, which fails here even though there
        // are fewer of them. The token has to be gone all the same. Whether the password outlives
        // this is not asked.
        secrets.Delete("token");
    }
    EXPECT_FALSE(engine::QtSecrets(path, nullptr).Get("token"));
}

TEST_F(StorageTest, WhatAKilledWriteLeftIsSweptAtTheNextStart) {
    const auto start = [&] {
        return engine::MakeDeviceServices(
            {.dataFolder = folder.path(), .configurationFolder = {}, .useKeyring = false, .phone = {}});
    };
    const engine::Services device = start();
    device.preferences->Set("Sound", 1);
    device.secrets->Set("token", "1");
    device.files->Write("data.txt", "1");
    // Lists hidden files as well, so that no leftover is missed.
    const auto all = [&] {
        QStringList names;
        for (const char* place : {".", "private", "files"})
            names << QDir(Path(place)).entryList(QDir::Files | QDir::Hidden);
        return names;
    };
    const QStringList before = all();
    // A dot and six letters after the name is how Qt's QSaveFile names the file it writes before
    // it replaces the real one.
    for (const char* name : {"preferences.json", "private/secrets.json", "files/data.txt"})
        QFile::copy(Path(name), Path(name) + ".qWerTy");
    // Makes sure that the three copies are there, or the sweep would have nothing to prove.
    ASSERT_EQ(all().size(), before.size() + 3);
    start();
    EXPECT_EQ(all(), before);
}

TEST_F(StorageTest, FilesAreReplacedWhole) {
    engine::QtFiles files(Path("data"), Path("configuration"));
    EXPECT_FALSE(files.Read("data.txt"));
    // The zero in the middle must not end the content.
    EXPECT_TRUE(files.Write("data.txt", QByteArray("a\0b", 3)));
    EXPECT_TRUE(files.Write("data.txt", "new"));
    EXPECT_EQ(files.Read("data.txt"), QByteArray("new"));
    // The file that was replaced leaves nothing else behind, not even a hidden one.
    EXPECT_EQ(QDir(Path("data")).entryList(QDir::Files | QDir::Hidden), QStringList("data.txt"));
    EXPECT_FALSE(QFile::permissions(Path("data/data.txt")) & Others);

    files.Delete("data.txt");
    EXPECT_FALSE(files.Read("data.txt"));

    // A folder already has this name, so the write can't succeed and has to say so.
    ASSERT_TRUE(QDir().mkdir(Path("data/taken")));
    EXPECT_FALSE(files.Write("taken", "x"));
}

TEST_F(StorageTest, AFilesNameIsNoPath) {
    // Both folders are the same, so that ReadConfiguration would find "inside" as well if it let
    // one of the names through.
    engine::QtFiles files(Path("data"), Path("data"));
    ASSERT_TRUE(files.Write("inside", "x"));
    QFile outside(Path("outside"));
    ASSERT_TRUE(outside.open(QFile::WriteOnly));
    // "./inside" is refused although it leads to a file in the folder: a name may not be a path at
    // all. The last name ends in a zero character, at which system calls would cut it and open
    // "inside".
    for (const QString& name :
         {QString("../outside"), QString("./inside"), Path("outside"), QString("..\\outside"), QString(".."),
          QString("."), QString(), QString("inside") + QChar()}) {
        EXPECT_FALSE(files.Read(name)) << name.toStdString();
        EXPECT_FALSE(files.ReadConfiguration(name)) << name.toStdString();
        EXPECT_FALSE(files.Write(name, "y")) << name.toStdString();
        files.Delete(name);
    }
    // Neither Write nor Delete has touched either file: one still exists, the other still has its
    // "x".
    EXPECT_TRUE(outside.exists());
    EXPECT_EQ(files.Read("inside"), QByteArray("x"));
}

TEST_F(StorageTest, ConfigurationIsForItsOwnerOnly) {
    const engine::QtFiles files(Path("data"), Path("."));
    // A missing configuration file is normal and not worth a line in the log.
    EXPECT_FALSE(files.ReadConfiguration("api_key.txt"));
    EXPECT_TRUE(log.isEmpty());

    QFile file(Path("api_key.txt"));
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write("secret");
    file.close();
    // Anyone on the machine may read it now, so it is refused. The log names the file, so that its
    // owner can mend it, but not what is in it.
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
    // In the first round nothing may be there yet, in the second everything must be, so
    // isRestarted is also the expected result.
    for (const bool isRestarted : {false, true}) {
        const engine::Services device = engine::MakeDeviceServices(options);
        EXPECT_EQ(device.preferences->Has("Sound"), isRestarted);
        EXPECT_EQ(device.secrets->Get("token").has_value(), isRestarted);
        EXPECT_EQ(device.files->Read("data.txt").has_value(), isRestarted);
        device.preferences->Set("Sound", 1);
        device.secrets->Set("token", "1");
        device.files->Write("data.txt", "1");
    }
    // Hidden entries count too, so nothing was written next to the game's folder, although that is
    // the configuration folder.
    EXPECT_EQ(QDir(folder.path()).entryList(QDir::AllEntries | QDir::Hidden | QDir::NoDotAndDotDot),
              QStringList("game"));
}

/// A keyring that outlives the game and can be taken away.
struct FakeKeyring : engine::Keyring {
    struct Content {
        QString text;
        bool answers = true;
        bool isLocked = false;
        std::promise<std::optional<QString>> unlocked = {};
    };
    explicit FakeKeyring(Content& content) : content(content) {}
    std::future<std::optional<QString>> Read() override {
        // A promise can be fulfilled only once, so each reading needs a new one. While the keyring
        // is locked, its future stays open until Unlock is called.
        content.unlocked = {};
        if (!content.isLocked) Unlock();
        return content.unlocked.get_future();
    }
    void Unlock() {
        // No value means that the keyring doesn't answer, which differs from one that is empty.
        content.unlocked.set_value(content.answers ? std::optional(content.text) : std::nullopt);
    }
    bool Write(const QString& text) override {
        // A failed write leaves the old text, as TheLatestOnesCountWhenTheKeyringComesBack needs
        // it.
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
    // The object is gone at the end of the line, so the secret must have reached the keyring by
    // then.
    Start().Set("token", "é\"1");
    EXPECT_FALSE(QFile::exists(path));
    EXPECT_EQ(Start().Get("token"), QString("é\"1"));
    EXPECT_FALSE(Start().Get("other"));
    Start().Delete("token");
    EXPECT_FALSE(Start().Get("token"));
}

TEST_F(SecretsTest, AreThereOnceThePlayerHasUnlockedTheKeyring) {
    Start().Set("token", "1");
    keyring.isLocked = true;
    const engine::QtSecrets secrets = Start();
    EXPECT_FALSE(secrets.IsReady());
    EXPECT_FALSE(secrets.Get("token"));
    // This second object shares the content, so it fulfils the very promise that secrets is
    // waiting for.
    FakeKeyring(keyring).Unlock();
    EXPECT_TRUE(WaitFor([&] { return secrets.IsReady(); }));
    EXPECT_EQ(secrets.Get("token"), QString("1"));
}

TEST_F(SecretsTest, ChangesDontWaitForALockedKeyring) {
    Start().Set("password", "x");
    Start().Set("token", "1");
    keyring.isLocked = true;
    {
        engine::QtSecrets secrets = Start();
        // Both changes are made before the stored secrets are known. Once the keyring opens, they
        // have to be applied on top of its content: the token goes, "new" comes and the password
        // stays.
        secrets.Delete("token");
        secrets.Set("new", "2");
        FakeKeyring(keyring).Unlock();
        EXPECT_TRUE(WaitFor([&] { return secrets.IsReady(); }));
        EXPECT_EQ(secrets.Get("password"), QString("x"));
    }
    // Once the keyring has taken the changes, no copy may be left in the file.
    EXPECT_FALSE(QFile::exists(path));
    keyring.isLocked = false;
    EXPECT_FALSE(Start().Get("token"));
    EXPECT_EQ(Start().Get("new"), QString("2"));

    Start().Set("token", "1");
    keyring.isLocked = true;
    Start().Delete("token");  // and the game is closed before the player has unlocked it
    EXPECT_FALSE(Start().Get("token"));
}

TEST_F(SecretsTest, EachFolderHasItsOwnAndTakesThemAlong) {
    const auto entry = [&](const char* name) { return engine::SystemKeyring::EntryOf(Path(name)); };
    const QString first = entry("first");
    EXPECT_EQ(entry("first"), first);
    EXPECT_NE(entry("second"), first);
    QDir(Path("first")).removeRecursively();
    // The path is the same but the entry is not, so it can't come from the path alone: it belongs
    // to the folder that was removed.
    EXPECT_NE(entry("first"), first);
}

TEST_F(SecretsTest, AreInAPrivateFileWhileNoKeyringAnswers) {
    keyring.answers = false;
    Start().Set("token", "1");
    EXPECT_EQ(Start().Get("token"), QString("1"));
    // Without any keyring the same file is read, which shows where the token went.
    EXPECT_EQ(engine::QtSecrets(path, nullptr).Get("token"), QString("1"));
    EXPECT_FALSE(QFile::permissions(path) & Others);
    EXPECT_FALSE(QFile::permissions(Path("private")) & Others);
}

TEST_F(SecretsTest, TheLatestOnesCountWhenTheKeyringComesBack) {
    Start().Set("token", "old");
    keyring.answers = false;
    Start().Set("token", "new");
    keyring.answers = true;
    // The keyring still says "old", but the file was written later and wins.
    EXPECT_EQ(Start().Get("token"), QString("new"));
    // The next change hands everything to the keyring, not just the password, and only then may
    // the file go.
    Start().Set("password", "x");  // from now on the keyring has them all
    EXPECT_FALSE(QFile::exists(path));
    EXPECT_EQ(Start().Get("token"), QString("new"));
}

}  // namespace
