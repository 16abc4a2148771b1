// Pictures and texts that travel outside the JSON requests.
#include <gmock/gmock.h>

#include <QBuffer>

#include "api/DownloadSpriteManager.h"
#include "api/NetworkManager.h"
#include "api/WebRequestManager.h"
#include "engine/controls/Image.h"
#include "spare/requests/HttpImageGetterController.h"
#include "support/GameTest.h"

using namespace Trovenna;

namespace {

QByteArray Png(QColor colour = Qt::red, QSize size = {4, 2}) {
    QImage picture(size, QImage::Format_RGBA8888);
    picture.fill(colour);
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    picture.save(&buffer, "PNG");
    return bytes;
}

struct Card : Component {
    Image imgHorse{this, "imgHorse"};
    Image imgStandIn{this, "imgStandIn"};
    int pictures = 0;
    // Counts calls, not different pictures: the same sprite delivered twice adds two.
    Callback<const Sprite&> Counted() {
        return {this, [this](const Sprite&) { ++pictures; }};
    }
};

struct TransferTest : GameTest {
    void SetUp() override {
        StartSignedIn();
        card = &game->world.scenes.Active().Add("Card").Add<Card>();
    }
    /// The text fields of a form, and its file as "<name> <type> <picture's format>".
    static QStringList Fields(const HttpRequest& request) {
        QStringList fields;
        for (const HttpFormField& field : request.form) {
            // Only the first four bytes are compared, and whatever isn't PNG is called jpg. This
            // shows the real encoding beside the declared type.
            const char* const format = field.value.startsWith("\x89PNG") ? "png" : "jpg";
            fields << field.name + "=" +
                          (field.fileName.isEmpty()
                               ? QString::fromUtf8(field.value)
                               : field.fileName + " " + QString::fromLatin1(field.contentType) + " " +
                                     format);
        }
        return fields;
    }
    DownloadSpriteManager& Pictures() { return *DownloadSpriteManager::Instance(); }
    int Downloads(const QString& path) { return game->http->Count(path); }
    Ref<Card> card;
};

const QString Host = "https://images.example";

}  // namespace

TEST_F(TransferTest, ThePlayersPictureGoesWithTheirName) {
    WebRequestManager::Instance()->SendImage({{"X-CLIENT-NAME", "TNAPP"}}, Host + "/up", "ID7_01_02_2024",
                                             QImage::fromData(Png()), "Ana", {});
    const auto request = game->http->Last();
    EXPECT_EQ(request->method, "POST");
    EXPECT_EQ(Fields(*request), QStringList({"avatarFile=ID7_01_02_2024 image/jpg jpg", "name=Ana"}));
    // A form's Content-Type has to name the boundary between its parts, so the request leaves this
    // header to whoever builds the body.
    EXPECT_EQ(request->Header("Content-Type"), "");
    EXPECT_EQ(request->timeout, 300);
}

TEST_F(TransferTest, AGuildKeepsItsLogoUnlessANewOneIsChosen) {
    const auto send = [&](const QString& avatar, const QImage& logo, const QString& extension) {
        WebRequestManager::Instance()->SendGuildImage(
            {}, Host + "/guilds/3", {"Riders", avatar, "We ride", true, "RID", 12}, logo, extension, {});
        return Fields(*game->http->Last());
    };
    // The order counts too: texts sorted by name, then the file, which is why back() finds the
    // picture further down.
    const QStringList texts{"description=We ride", "name=Riders", "needApproval=true", "tag=RID",
                            "totalRace=12"};
    const QImage logo = QImage::fromData(Png());
    EXPECT_EQ(send("old.png", {}, {}), QStringList("avatar=old.png") + texts);
    // An empty avatar name leaves that field out. The extension picks the encoding, and case
    // matters: ".PNG" isn't ".png" and ends up as jpg.
    EXPECT_EQ(send("", logo, ".png"), texts + QStringList("avatarFile=Riders image/png png"));
    EXPECT_EQ(send("", logo, ".PNG"), texts + QStringList("avatarFile=Riders image/jpg jpg"));

    // Both formats have 16 bits per channel. RGBA64 takes 64 bits a pixel and must shrink without
    // losing its alpha channel; Grayscale16 must not gain one.
    for (const auto format : {QImage::Format_RGBA64, QImage::Format_Grayscale16}) {
        send("", logo.convertToFormat(format), ".png");
        const QImage sent = QImage::fromData(game->http->Last()->form.back().value);
        EXPECT_LE(sent.depth(), 32) << "more is too much for a gateway";
        EXPECT_EQ(sent.hasAlphaChannel(), format == QImage::Format_RGBA64);
    }
}

TEST_F(TransferTest, ATextComesWithItsSuccess) {
    QStringList results;
    const Callback<bool, const QByteArray&> keep{card.Get(), [&](bool success, const QByteArray& text) {
                                                     results << (success ? "yes " : "no ") +
                                                                    QString::fromUtf8(text);
                                                 }};
    Answer("/steps", "[]");
    WebRequestManager::Instance()->GetText(Host + "/steps", keep);
    Run(0.1);
    Refuse("/steps", 500, "secret");
    WebRequestManager::Instance()->GetText(Host + "/steps", keep);
    Run(1);
    EXPECT_EQ(results.value(0), "yes []");
    EXPECT_TRUE(results.value(1).startsWith("no ") && !results.value(1).contains("secret"));
    EXPECT_EQ(Popup(), "");
}

// The image cache

TEST_F(TransferTest, APictureIsDownloadedOnceAndThenHandedOverAtOnce) {
    Answer("/a.png", Png());
    EXPECT_FALSE(Pictures().GetHorseAvatar(Host + "/a.png", card->Counted()));
    Run(0.1);
    EXPECT_EQ(card->pictures, 1);
    // A held horse picture comes both as the return value and through the callback, before the
    // call returns, so no Run() is needed.
    EXPECT_TRUE(Pictures().GetHorseAvatar(Host + "/a.png", card->Counted()));
    EXPECT_EQ(card->pictures, 2);

    Pictures().GetRaceThumbnail(Host + "/a.png", card->Counted());  // kept apart from the horses
    Run(0.1);
    EXPECT_EQ(card->pictures, 3);
    EXPECT_TRUE(Pictures().GetRaceThumbnail(Host + "/a.png", card->Counted()));
    EXPECT_EQ(card->pictures, 3);  // a held thumbnail is only returned
    EXPECT_EQ(Downloads("/a.png"), 2);
}

/// All cells of a list ask at once. One that hangs must not keep its picture from every later screen.
TEST_F(TransferTest, WhoeverWantsAPictureThatIsOnItsWayWaitsForIt) {
    // The failing round comes first: the second passes only if the failure emptied the waiting
    // list, so that a new download starts and the earlier callbacks stay silent.
    for (const bool comes : {false, true}) {
        const int before = Downloads("/a.png");
        for (int i = 0; i < 3; ++i) Pictures().GetHorseAvatar(Host + "/a.png", card->Counted());
        Pictures().GetGuildAvatar(Host + "/a.png", card->Counted());
        ASSERT_EQ(Downloads("/a.png"), before + 1);
        const auto download = game->http->Find("/a.png");
        EXPECT_EQ(download->longestSilence, 30);
        comes ? download->Answer(200, Png()) : download->Fail();
        // A failure calls nobody. A success calls three horse callbacks and one for the guild, 3 +
        // 1 = 4, from a single download.
        EXPECT_EQ(card->pictures, comes ? 4 : 0);
    }
    Pictures().GetHorseAvatar(Host + "/a.png", card->Counted());
    Pictures().GetGuildAvatar(Host + "/a.png", card->Counted());
    EXPECT_EQ(card->pictures, 6) << "each kind has its own";
}

/// On a slow line fifty at once would all come late.
TEST_F(TransferTest, OfManyPicturesAServerGetsSixAtATimeTheLatestFirst) {
    const auto show = [this](const QString& address) { Pictures().GetHorseAvatar(address, card->Counted()); };
    const auto before = game->http->sent.size();
    const auto sent = [&] {
        QStringList paths;
        for (auto i = before; i < game->http->sent.size(); ++i) paths << game->http->sent[i]->Path();
        return paths.join(' ');
    };
    for (int i = 0; i < 9; ++i) show(Host + QString("/%1").arg(i));
    Run(0.1);
    // The Run() before this loop makes 0 to 8 an older batch. Six of them are on their way, so 6,
    // 7 and 8 still wait when 9, 10 and 11 join.
    for (int i = 9; i < 12; ++i) show(Host + QString("/%1").arg(i));
    Run(0.1);
    // Asking again moves /7 ahead of the newer batch, while /2 just gains a second callback.
    show(Host + "/7");  // scrolled back into sight
    show(Host + "/2");  // on its way already
    EXPECT_EQ(sent(), "/0 /1 /2 /3 /4 /5");
    show(Host + ":8443/other");
    EXPECT_EQ(sent(), "/0 /1 /2 /3 /4 /5 /other") << "another server";

    // However one ends, the next takes its place.
    game->http->Find("/3")->Answer(200, Png());
    game->http->Find("/0")->Fail();
    game->http->Find("/5")->Answer(404);
    game->http->Find("/1")->Answer(200, "no picture");
    // A picture, a lost connection, a 404 and undecodable data each free one place. Newer requests
    // go first, but those made together keep their order: /7, then /9, /10, /11, with /6 and /8
    // left over.
    EXPECT_EQ(sent(), "/0 /1 /2 /3 /4 /5 /other /7 /9 /10 /11");
    // Answers send further requests, so the list grows during the loop and size() must be read
    // afresh to reach /6 and /8. Requests that have already ended are answered again, which must
    // not add to the count.
    for (auto i = before; i < game->http->sent.size(); ++i) game->http->sent[i]->Answer(200, Png());
    EXPECT_EQ(sent(), "/0 /1 /2 /3 /4 /5 /other /7 /9 /10 /11 /6 /8");
    // Thirteen addresses plus the second callbacks of /7 and /2 make 15; /0, /5 and /1 brought no
    // picture, which leaves 12.
    EXPECT_EQ(card->pictures, 12);
}

TEST_F(TransferTest, ALargePictureIsScaledDownAndAVastOneRefused) {
    // The longer side is brought down to 512, so 2000 x 1000 becomes 512 x 256. For 3000 x 1 the
    // height would be about 0.17 and has to stay at 1. A refused picture leaves an empty sprite,
    // written here as 0 x 0.
    for (const auto& [sent, kept] :
         {std::pair<QSize, QSize>{{2000, 1000}, {512, 256}}, {{3000, 1}, {512, 1}}, {{4200, 4200}, {0, 0}}}) {
        const QString path = QString("/%1.png").arg(sent.width());
        Answer(path, Png(Qt::red, sent));
        Pictures().GetUserAvatar(Host + path, {});
        Run(0.1);
        const Sprite held = Pictures().GetUserAvatar(Host + path, {});
        EXPECT_EQ(held ? held.Picture().size() : QSize(0, 0), kept) << sent.width();
    }
}

TEST_F(TransferTest, ALostPictureIsTriedAgainNextTimeButWhatIsNoneIsNot) {
    const auto show = [this] {
        Pictures().GetGuildAvatar(Host + "/a.png", card->Counted());
        Run(0.1);
    };
    // A 404 leaves nothing behind, so the second show() asks the server again. A successful answer
    // that is no picture is remembered, so the third doesn't: two downloads for three tries.
    Refuse("/a.png", 404, "<html>gone</html>");
    show();
    Answer("/a.png", "<html>no picture</html>");
    show();
    show();
    EXPECT_EQ(card->pictures, 0);
    EXPECT_EQ(Downloads("/a.png"), 2);
    EXPECT_EQ(Popup(), "");
}

TEST_F(TransferTest, TheOldestPictureMakesRoom) {
    Answer(".png", Png());
    // These are 21 pictures for 20 places, asked for in one go: /0 is the oldest and has to go,
    // while /1 just stays.
    for (int i = 0; i <= 20; ++i) Pictures().GetTicketAvatar(Host + QString("/%1.png").arg(i), {});
    Run(0.1);
    EXPECT_TRUE(Pictures().GetTicketAvatar(Host + "/1.png", {}));
    EXPECT_TRUE(Pictures().GetTicketAvatar(Host + "/20.png", {}));
    EXPECT_FALSE(Pictures().GetTicketAvatar(Host + "/0.png", {}));
}

TEST_F(TransferTest, WithoutAddressOnlyPlayersGetAnAnswer) {
    const auto before = game->http->sent.size();
    Pictures().GetHorseAvatar("", card->Counted());
    Pictures().GetGlassAvatar("", card->Counted());
    EXPECT_EQ(card->pictures, 0);
    // No Run() follows, so the count shows that this callback is called at once.
    Pictures().GetUserAvatar("", card->Counted());
    EXPECT_EQ(card->pictures, 1);
    EXPECT_EQ(game->http->sent.size(), before);
    Pictures().GetGlassAvatar("g01", {});
    EXPECT_EQ(game->http->Last()->address,
              NetworkManager::Instance()->AvatarURL() + "/_horse/_avatar/_glass/g01.png");
}

TEST_F(TransferTest, ACardShowsTheHorseItWasAskedForLast) {
    Pictures().GetHorseAvatar(Host + "/first.png", card->imgHorse.Later());
    Pictures().GetHorseAvatar(Host + "/second.png", card->imgHorse.Later());
    // The answers come in reverse order. The second Later() must outdate the callback of the
    // first, or the late red picture would replace the green one.
    game->http->Find("/second.png")->Answer(200, Png(Qt::green));
    game->http->Find("/first.png")->Answer(200, Png(Qt::red));
    EXPECT_EQ(card->imgHorse.GetSprite().Picture().pixelColor(0, 0), QColor(Qt::green));
}

TEST_F(TransferTest, RewardPicturesAreFoundByCollectionAndItem) {
    Answer("/avatar/ENERGY", R"({"code":200,"data":{"Hay":"https://images.example/hay.png"}})");
    // Works in two steps: the collection's list gives the address for an item name, then the
    // picture is downloaded. After Run() only the list is there, so the lookup still finds
    // nothing.
    Pictures().CachedGuildRewardAvatarSprites("ENERGY");
    Run(0.1);
    EXPECT_FALSE(Pictures().GetCollectionAvatarSprite("ENERGY", "Hay"));
    game->http->Find("/hay.png")->Answer(200, Png());
    EXPECT_TRUE(Pictures().GetCollectionAvatarSprite("ENERGY", "Hay"));
    EXPECT_FALSE(Pictures().GetCollectionAvatarSprite("DOPING", "Hay"));
}

TEST_F(TransferTest, APictureTakesThePlaceOfItsStandInOnceItIsThere) {
    WebRequestManager& service = *WebRequestManager::Instance();
    const Callback<> count{card.Get(), [this] { ++card->pictures; }};
    Answer("/a.png", Png());
    Refuse("/gone.png", 404);
    card->imgHorse.SetShown(false);
    card->imgStandIn.SetShown(false);

    // None of these three may show a picture or call count: no address, a refusal, and a load
    // stopped before its answer came.
    service.LoadImageFromURL({}, card->imgHorse, &card->imgStandIn, count);
    service.LoadImageFromURL(Host + "/gone.png", card->imgHorse, &card->imgStandIn, count);
    service.LoadImageFromURL(Host + "/a.png", card->imgHorse, &card->imgStandIn, count).Stop();
    Run(0.1);
    EXPECT_TRUE(card->imgStandIn.IsShown() && !card->imgHorse.IsShown());
    EXPECT_EQ(card->pictures, 0);

    std::optional<Routine> again;
    // LoadImageHorse() loads without further help and also hands over a routine for another try,
    // kept here and started further down.
    const auto keep = [&](Routine routine) { again = std::move(routine); };
    service.LoadImageHorse(Host + "/a.png", card->imgHorse, keep, &card->imgStandIn, count);
    Run(0.1);
    EXPECT_TRUE(card->imgHorse.GetSprite() && card->imgHorse.IsShown() && !card->imgStandIn.IsShown());
    EXPECT_EQ(card->pictures, 1);

    service.StartRoutine(std::move(*again));
    // The restarted load outlives its images and must get through Run() without them.
    card->Owner().Destroy();  // before the picture comes
    Run(0.1);
    EXPECT_EQ(Downloads("/a.png"), 3);
}

TEST_F(TransferTest, TheEarlierLayerKeepsPicturesInFilesThatTheAddressCantName) {
    QList<bool> got;
    const auto fetch = [&](const QString& path) {
        // The controller is a temporary, gone at the end of this statement and before Run() goes
        // on, so the download can't rely on it staying alive.
        HttpImageGetterController(*card).GetImage(
            Host + path, {card.Get(), [&](const Sprite& sprite) { got << bool(sprite); }});
        Run(0.1);
    };
    game->files->files.clear();
    Answer(".png", Png());
    fetch("/../../a.png");
    fetch("/../../a.png");
    EXPECT_EQ(Downloads("/a.png"), 1);
    ASSERT_EQ(game->files->files.size(), 1);
    EXPECT_THAT(game->files->files.begin().key().toStdString(), testing::MatchesRegex("cache-[0-9a-f]{32}"));

    // A file that no longer decodes counts as missing: the picture is downloaded again and still
    // delivered.
    game->files->files.begin().value() = "damaged";
    fetch("/../../a.png");
    EXPECT_EQ(Downloads("/a.png"), 2);

    Refuse("/gone.jpg", 404);
    fetch("/gone.jpg");
    game->files->diskFull = true;
    fetch("/b.png");
    // Five fetches give four results: three pictures first, then one empty sprite from the last
    // two, of which the other calls nobody.
    EXPECT_EQ(got, (QList<bool>{true, true, true, false}));
}
