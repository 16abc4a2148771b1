/*
 * Tests how the server keeps its state in an SQLite file: through restarts, failed writes, damage,
 * a full disk and files with another table layout. The usual pattern is to buy something, end the
 * server, change the files beside it, start again and compare the balance. A purchase costs 1.5,
 * so the balance tells which state was loaded. The server has to be gone before a test touches its
 * file, and a sign-in is needed again wherever the state begins anew.
 */
#include <QSqlDatabase>
#include <QSqlQuery>

#include "server/ServerFixture.h"
#include "server/state/StateFile.h"

namespace {

/// Ana buys a booster for 1.5 ORVA, on a disk of her own.
struct StateTest : ServerFixture {
    StateTest() {
        Start(file);
        SignIn();
    }

    int Buy() { return Post("/booster-shops/buy", R"({"shop_id":1,"amount":1})").status; }
    double Balance() {
        const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
        return State().accounts.Balance(ana, server::Accounts::Purse::InGame, "ORVA_NEW");
    }

    /// Ends the server, and leaves its state as one with other tables would have.
    void LeaveToOtherTables() {
        // The server must let go of the file before its version is changed. The 7 comes back in
        // the name of the copy, which ends in ".7.old".
        server.reset();
        {
            QSqlDatabase other = QSqlDatabase::addDatabase("QSQLITE", "other");
            other.setDatabaseName(file);
            ASSERT_TRUE(other.open());
            QSqlQuery("PRAGMA user_version = 7", other);
        }
        // The inner block has ended by now, so no database object uses the connection that is
        // removed here.
        QSqlDatabase::removeDatabase("other");
    }

    QString file = folder.filePath("state.sqlite");
    // The name under which a state with this server's own layout waits while another layout is in
    // place.
    QString own = QString("%1.%2.old").arg(file).arg(server::StateFile::Layout());
};

}  // namespace

TEST_F(StateTest, APurchaseThatCannotBeKeptIsRefusedAndTheNextOneStands) {
    const double before = Balance();
    {
        QSqlDatabase reader = QSqlDatabase::addDatabase("QSQLITE", "reader");
        reader.setDatabaseName(file);
        ASSERT_TRUE(reader.open());
        QSqlQuery reading("SELECT * FROM horses", reader);
        // Stepping to the first row and leaving the rest unread keeps a read lock on the file, so
        // the server can't commit the purchase. The balance in memory has to go back as well.
        ASSERT_TRUE(reading.next());
        EXPECT_EQ(Buy(), 500);
        EXPECT_EQ(Balance(), before);
    }
    QSqlDatabase::removeDatabase("reader");
    EXPECT_EQ(Buy(), 200);
    // Reads the balance back from the file: one purchase was kept, and the refused one left
    // nothing.
    Start(file);
    EXPECT_EQ(Balance(), before - 1.5);
}

TEST_F(StateTest, ASecondServerLeavesTheFileAlone) {
    try {
        server::GameServer second({.stateFile = file, .assets = ""});
        FAIL() << "two servers have one file";
    } catch (const std::exception& error) {
        EXPECT_TRUE(QString(error.what()).contains("Another server uses"));
    }
    EXPECT_EQ(Buy(), 200);
}

TEST_F(StateTest, ADamagedFileIsNamedBeforeAnybodyPlaysOnIt) {
    server.reset();
    QFile state(file);
    ASSERT_TRUE(state.open(QIODevice::ReadWrite));
    const qint64 size = state.size();
    // Overwrites a quarter of the file from its middle on: of 400,000 bytes, those from 200,000 up
    // to 300,000.
    state.seek(size / 2);
    state.write(QByteArray(size / 4, 'x'));
    state.close();
    try {
        Start(file);
        FAIL() << "the server plays on";
    } catch (const std::exception& error) {
        EXPECT_TRUE(QString(error.what()).contains(file + " is damaged"));
    }
    ASSERT_TRUE(state.remove());
    Start(file);
    SignIn();
    EXPECT_EQ(Buy(), 200);
}

TEST_F(StateTest, WhatAKilledServerLeavesBehindHoldsNobodyUp) {
    server.reset();
    QFile lock(file + ".lock");
    ASSERT_TRUE(lock.open(QIODevice::WriteOnly));
    // In a container the next server has the killed one's number, too.
    lock.write(QByteArray::number(QCoreApplication::applicationPid()) + "\ntest_server\n" +
               QSysInfo::machineHostName().toUtf8() + '\n');
    lock.close();
    Start(file);
    EXPECT_EQ(Buy(), 200);
    ASSERT_TRUE(lock.open(QIODevice::ReadOnly));
    EXPECT_EQ(lock.readAll().trimmed(), server->Address().toUtf8());
}

TEST_F(StateTest, AFullDiskHoldsTheRacesUpOnlyUntilThereIsRoom) {
    const auto starts = [this] {
        QList<qint64> times;
        for (const server::Race& race : State().races.Unfinished()) times << race.startAt;
        return times;
    };
    // SQLite doesn't set this limit below the present size, so the file stays readable but can't
    // grow.
    State().database.Run("PRAGMA max_page_count = 1");  // no more than it has now
    const QList<qint64> planned = starts();
    Pass(600);
    EXPECT_LT(starts().last() - planned.last(), 600'000) << "the disk isn't full";

    State().database.Run("PRAGMA max_page_count = 1000000");
    Pass(2);
    const QList<qint64> now = starts();
    EXPECT_GT(now.last() - planned.last(), 500'000);
    // Races start a minute apart. If the last start has moved from T to T + 600,000 ms, the ten
    // starts from T + 60,000 on must all be there.
    for (qint64 time = planned.last(); time < now.last(); time += 60'000)
        EXPECT_TRUE(now.contains(time + 60'000)) << "a race was left out";
    EXPECT_EQ(Buy(), 200);
}

TEST_F(StateTest, WhatHasOtherTablesIsKeptAndComesBackWithThem) {
    const double fresh = Balance();
    // From here on the balance identifies a state: fresh is a new one, 1.5 less is the one left to
    // the other tables, and 3 less is the one with two purchases.
    Buy();
    LeaveToOtherTables();
    Start(file);
    EXPECT_EQ(Balance(), fresh);
    SignIn();
    Buy();
    Buy();

    // The other server comes and goes, and somebody has a copy of its state.
    server.reset();
    ASSERT_TRUE(QFile::rename(file, own));
    ASSERT_TRUE(QFile::copy(file + ".7.old", file));
    // The name ending in ".7.old" is taken, so the file in place moves to ".7.old.2", and the
    // server's own state returns from its numbered name.
    Start(file);
    EXPECT_EQ(Balance(), fresh - 3);
    EXPECT_FALSE(QFile::exists(own));
    EXPECT_TRUE(QFile::exists(file + ".7.old"));
    EXPECT_TRUE(QFile::exists(file + ".7.old.2"));

    // Killed before the other state was in its place.
    server.reset();
    ASSERT_TRUE(QFile::rename(file, own));
    Start(file);
    EXPECT_EQ(Balance(), fresh - 3);

    // Earlier versions gave the copy a name without a number. Who has deleted the state begins anew.
    server.reset();
    ASSERT_TRUE(QFile::rename(file, file + ".old"));
    Start(file);
    EXPECT_EQ(Balance(), fresh);
    server.reset();
    ASSERT_TRUE(QFile::remove(file));
    // With a file of the other layout in place, the server does take up the copy without a number,
    // which holds the two purchases.
    ASSERT_TRUE(QFile::copy(file + ".7.old", file));
    Start(file);
    EXPECT_EQ(Balance(), fresh - 3);
}

TEST_F(StateTest, ADamagedCopyHoldsNobodyUp) {
    LeaveToOtherTables();
    QFile damaged(own);
    ASSERT_TRUE(damaged.open(QIODevice::WriteOnly));
    damaged.write(QByteArray(5000, 'x'));
    damaged.close();
    Start(file);
    SignIn();
    EXPECT_EQ(Buy(), 200);
    // The unreadable copy is neither used nor overwritten.
    EXPECT_EQ(damaged.size(), 5000);
}

TEST_F(StateTest, WhereNothingCanBePutAsideThePlayerBeginsAnewAndTheFileStays) {
    LeaveToOtherTables();
    // File names usually end at 255 bytes. With 250 letters ".lock" still fits, but ".7.old" would
    // need 256.
    const QString longName = folder.filePath(QString(250, 'x'));  // there is no name for a file beside it
    ASSERT_TRUE(QFile::rename(file, longName));
    const qint64 size = QFile(longName).size();
    Start(longName);
    SignIn();
    EXPECT_EQ(Buy(), 200);
    EXPECT_EQ(QFile(longName).size(), size);
}
