/*
 * Checks that the pictures named in replies exist and are the right ones for shop goods, dressed
 * horses and races. The server is started again with the real assets, unlike a server without
 * them, which could only name addresses. Each test takes an address from a reply, loads it, and
 * compares either addresses or pixels.
 */
#include <QImage>
#include <QSet>

#include "ServerFixture.h"

namespace {

/// The server hands out the game's own pictures.
struct PictureTest : ServerFixture {
    PictureTest() {
        // Has to come before signing in, since the session must belong to the server with the
        // assets.
        Start(":memory:", ":/assets");
        SignIn();
    }
    // Bytes that aren't a picture give a null image, so a failed request shows as isNull in the
    // tests.
    QImage Load(const QJsonValue& address) { return QImage::fromData(Call("GET", address.toString()).text); }
};

}  // namespace

TEST_F(PictureTest, EveryKindOfFeedTonicAndBalmHasOneOfItsOwn) {
    QMap<QString, QString> things;  // by their pictures
    for (const char* shelf : {"ENERGY", "DOPING"})
        for (const QJsonValue& offer :
             Get(QString("/item-shops?limit=100&boostType=") + shelf).Data()["records"].toArray()) {
            // Drops the first word, so all grades of one thing count as the same and may share a
            // picture.
            const QString thing = offer["boost"]["name"].toString().section(' ', 1);  // without its grade
            const QString picture = offer["boost"]["img"].toString();
            EXPECT_TRUE(things.contains(picture) || !Load(picture).isNull()) << qPrintable(thing);
            // If the picture is known, the name it was first seen with is put back and compared;
            // two different things with one picture fail here. A new picture is entered under its
            // own thing.
            EXPECT_EQ(*things.insert(picture, things.value(picture, thing)), thing);
        }
    EXPECT_EQ(things.size(), 20);
}

TEST_F(PictureTest, AHorseIsShownAsItIsDressed) {
    const int player = State().accounts.FindByEmail(server::SampleData::Email)->id;
    const QString horse = QString::number(State().horses.OwnedBy(player).first().id);
    // Asks for the horse each time, because its picture's address may change with what it wears.
    const auto shown = [&] { return Load(Get("/horse/" + horse).Data()["sub_avatar"]); };
    const QImage before = shown();
    EXPECT_FALSE(before.isNull());

    const QJsonValue helm = Get("/items/users/weapons?type=HEAD").Data()["records"][0]["item_token"];
    ASSERT_EQ(Call("PUT", QString("/api/v1/items/%1/horses/%2/weapons").arg(helm.toInt()).arg(horse)).status,
              200);
    const QImage after = shown();
    // Same size but other pixels: the helm is drawn onto the horse and not shown in its place.
    EXPECT_EQ(after.size(), before.size());
    EXPECT_NE(after, before);
}

TEST_F(PictureTest, ARaceIsShownOnItsCourse) {
    // Returns the address after making sure that it loads, so the test can count different
    // pictures by their addresses.
    const auto shown = [&](const char* course, const char* weather) {
        const QByteArray wish = QString(R"({"course":"%1","weather":"%2"})").arg(course, weather).toUtf8();
        const QJsonValue race = Call("POST", "/control/races/new", wish).Json()["id"];
        const QJsonValue picture = Get(QString("/races/%1").arg(race.toInt())).Data()["image"];
        EXPECT_FALSE(Load(picture).isNull()) << picture.toString().toStdString();
        return picture.toString();
    };
    QSet<QString> pictures;
    for (const char* course : {"TOKYO", "TOKYO CITY", "SEOUL"})
        pictures << shown(course, "CLEAR") << shown(course, "RAINY_NIGHT");
    for (const char* course : {"LIGHT CITY", "GALAXY ROAD"}) {
        pictures << shown(course, "CLEAR");
        EXPECT_TRUE(pictures.contains(shown(course, "CLEAR_NIGHT"))) << "it is always night there";
    }
    // Three courses with two pictures each and two with one: 3 × 2 + 2 = 8.
    EXPECT_EQ(pictures.size(), 8);
}
