/*
 * Checks a player's account from outside: name and picture, what others may see, and payments
 * confirmed in the wallet. The constructor signs in Ana, whose balances are read through the same
 * requests the game uses. A payment takes two steps: an exchange request returns a transaction,
 * and Decide approves or refuses it for an address, while Check asks how it stands. Some tests
 * also reach into the state, to find addresses or to replace pictures directly.
 */
#include <QBuffer>
#include <QImage>

#include "ServerFixture.h"

class PlayerTest : public ServerFixture {
protected:
    PlayerTest() { SignIn(); }

    static QByteArray Photo(QSize size) {
        QBuffer file;
        QImage picture(size, QImage::Format_RGB32);
        picture.fill(Qt::darkGreen);
        picture.save(&file, "JPG");
        return file.data();
    }

    // A currency that isn't listed counts as 0, so a misspelt name would look like an empty purse.
    double Balance(const QString& path, const QString& list, const QString& type, const QString& currency) {
        for (const QJsonValue& row : Get(path).Data()[list].toArray())
            if (row[type] == currency) return row["amount"].toDouble();
        return 0;
    }
    double InGame(const QString& currency) {
        return Balance("/user/user-items", "items", "item_type", currency);
    }
    double InWallet(const QString& currency) {
        return Balance("/user/user-tokens", "tokens", "token_type", currency);
    }

    QString Check(const QString& nonce) {
        return Post("/lending/chain/check-nonce", QString(R"({"nonce": "%1"})").arg(nonce).toUtf8())
            .Data()["status"]
            .toString();
    }

    // The transaction travels as JSON text inside the JSON order. The answer has the form
    // "status|address", with 200 for approved and 400 for refused.
    QString Decide(const QJsonValue& transaction, const QString& address, const QString& decision) {
        const QByteArray data = QJsonDocument(transaction.toObject()).toJson(QJsonDocument::Compact);
        const QJsonObject order{{"action", "claimSeko"},
                                {"data", QString::fromUtf8(data)},
                                {"address", address},
                                {"decision", decision}};
        return Call("POST", "/wallet/decide", QJsonDocument(order).toJson()).Json()["answer"].toString();
    }
};

TEST_F(PlayerTest, ChangesNameAndPicture) {
    // Writes the form by hand, since the tests need control over its parts: any number of empty
    // ones can be put between the picture and the name. The name is sent with a space at its end,
    // which must be gone when it is read back.
    const auto send = [this](const QByteArray& avatar, int parts = 0) {
        return Call(
                   "POST", "/api/v1/user/update-information",
                   "--bound\r\nContent-Disposition: form-data; name=\"avatarFile\"; filename=\"ID1_05_01_2024\"\r\n"
                   "Content-Type: image/jpg\r\n\r\n" +
                       avatar + QByteArray("\r\n--bound\r\n\r\n").repeated(parts) +
                       "\r\n--bound\r\nContent-Disposition: form-data; name=\"name\"\r\n\r\nAna \xc3\x96 \r\n--bound--\r\n",
                   "multipart/form-data; boundary=bound")
            .status;
    };
    // A photo that lies on its side, as phones take them, and says more than it shows.
    const QByteArray picture = Photo({1200, 600});
    // The length is given because the bytes contain zeros, at which a plain string would end. The
    // literal is split before "Exif" because the E would be read as another digit of the
    // hexadecimal escape.
    const QByteArray side(
        "\xff\xe1\0\x22"
        "Exif\0\0MM\0*\0\0\0\x08\0\1\1\x12\0\3\0\0\0\1\0\6\0\0\0\0\0\0",
        36);
    const QByteArray note("\xff\xfe\0\x0aMy home", 12);
    // The additions go in behind the picture's first two bytes. Another 4 MiB follow its end,
    // which is still within what an upload may have.
    ASSERT_EQ(send(QByteArray(picture).insert(2, side + note) + QByteArray(4 << 20, 'x')), 200);

    const QJsonValue user = Get("/user/information").Data();
    EXPECT_EQ(user["name"], QString::fromUtf8("Ana \xc3\x96"));
    const QByteArray shown = Call("GET", user["avatar"].toString()).text;
    // Turned upright, 1200 × 600 becomes 600 × 1200, and brought down to a height of 512 that is
    // 256 wide.
    EXPECT_EQ(QImage::fromData(shown).size(), QSize(256, 512));
    EXPECT_FALSE(shown.contains("My home"));
    // The 4 MiB and the note are gone, so the picture was drawn anew and not stored as it came.
    EXPECT_LT(shown.size(), 10'000);

    // Ten thousand bytes of empty scans ahead of the real one: small as a file, but refused for
    // the work it would make.
    const QByteArray emptyScan("\xff\xda\0\x08\1\1\0\1\1\0", 10);
    EXPECT_EQ(send(QByteArray(picture).insert(picture.indexOf("\xff\xda"), emptyScan.repeated(1000))), 400);
    EXPECT_EQ(send(picture + QByteArray(7 << 20, ' ')), 400) << "too large";
    EXPECT_EQ(send(picture, 100'000), 400) << "too many parts";
    // After three refused uploads the old address must still give the same bytes.
    EXPECT_EQ(Call("GET", user["avatar"].toString()).text, shown);

    EXPECT_EQ(Post("/user/update-basic-information", R"({"name": 2024})").status, 200);
    EXPECT_EQ(Get("/user/information").Data()["name"], "2024");
    EXPECT_EQ(Post("/user/update-basic-information", R"({"name": "  "})").status, 400);
    // A megabyte of plain JSON string is neither small enough nor an object with a name.
    EXPECT_EQ(Post("/user/update-basic-information", '"' + QByteArray(1 << 20, 'x') + '"').status, 400);
}

TEST_F(PlayerTest, AReplacedPictureIsGoneAndItsAddressIsNeverUsedAgain) {
    server::Guild guild = State().guilds.Find(State().guilds.All().first().id);
    server::Account ana = State().accounts.FindByEmail(server::SampleData::Email).value();
    auto& uploads = State().uploads;
    // Saves both owners each time, so whichever of them keeps its address also shows that saving
    // alone removes nothing.
    const auto show = [&](const QString& anas, const QString& guilds) {
        ana.avatar = anas;
        guild.avatar = guilds;
        State().accounts.Save(ana);
        State().guilds.Save(guild);
    };
    // Two uploads of equal content must remain two: below, the logo goes while Ana's picture
    // stays.
    const QString first = uploads.Add(Photo({8, 8})), logo = uploads.Add(Photo({8, 8}));
    show(first, logo);
    EXPECT_TRUE(uploads.Read(first) && uploads.Read(logo));
    show(first, "pictures/guilds/guild_1.png");
    EXPECT_TRUE(uploads.Read(first) && !uploads.Read(logo));
    // Added just after the logo was removed, when its address would be free to be given out again.
    const QString second = uploads.Add(Photo({8, 8}));
    EXPECT_NE(second, logo) << "or games would show the logo that they have kept";
    show(second, guild.avatar);
    EXPECT_TRUE(uploads.Read(second) && !uploads.Read(first));
}

TEST_F(PlayerTest, ANameCanBeSeenAndReadsAsItStands) {
    // The same character can be refused or allowed by its place: U+200D is no name by itself but
    // may join two others. Likewise five marks piled on one letter are too many, while two are
    // not.
    for (const auto& [name, status] : {std::pair{u"\u3164\u3164", 400},
                                       {u"\u200D\u2060", 400},
                                       {u"\u202Ean\u202C", 400},
                                       {u"Ana\u2066", 400},
                                       {u"A\u0301\u0302\u0301\u0302\u0301na", 400},
                                       {u"Vie\u0323\u0302t", 200},
                                       {u"\u0645\u06CC\u200C\u062E\u0648\u0627\u0647\u0645", 200},
                                       {u"\U0001F469\u200D\U0001F680", 200}}) {
        const QString text = QString::fromUtf16(name);
        EXPECT_EQ(Post("/user/update-basic-information", (R"({"name":")" + text + R"("})").toUtf8()).status,
                  status)
            << text.toStdString();
    }
}

TEST_F(PlayerTest, CountsTheHorsesThatThePlayerHas) {
    const server::Horse borrowed = State().horses.FreeBots(0).first();
    // The last argument makes Ana the renter. The number in her profile must then include the
    // borrowed horse, as her list does.
    State().horses.Move(borrowed.id, "LENDING", Get("/user/information").Data()["id"].toInt());
    EXPECT_EQ(Get("/user/information").Data()["total_horse"], Get("/user/horses").Data()["total"]);
}

TEST_F(PlayerTest, NobodySeesAnotherPlayersEmail) {
    const int id = State().accounts.FindByEmail("jin@trovenna.example")->id;
    const QJsonValue user = Get("/user/information/" + QString::number(id)).Data();
    EXPECT_EQ(user["name"], "Jin");
    EXPECT_EQ(user["email"], "");
}

TEST_F(PlayerTest, AConfirmedTransactionTakesEffectEvenIfTheGameNeverAsksForIt) {
    const double seko = InWallet("SEKO"), orva = InGame("ORVA_NEW");
    // Once confirmed, the transaction has to be reported as pending for three checks before it
    // succeeds. The check made before the approval doesn't count, as the order of expectations
    // below shows.
    Order("/transactions", R"({"checks": 3})");
    const QJsonValue transaction = Post("/exchange/orva-to-seko", R"({"amount": 12.5})").Data();
    const QString nonce = transaction["nonce"].toString(), owner = transaction["owner"].toString();
    EXPECT_EQ(Check(nonce), "PENDING");

    // Another account can't confirm it.
    const QString other = State().wallets.Addresses().last();
    EXPECT_EQ(Decide(transaction, other, "approve"), "400|" + other);
    EXPECT_TRUE(Decide(transaction, owner, "approve").startsWith("200|" + owner));
    // Looked at before the next check, so the money must have moved with the approval itself.
    EXPECT_EQ(InWallet("SEKO"), seko + 12.5);
    for (int i = 0; i < 3; ++i) EXPECT_EQ(Check(nonce), "PENDING");
    // Approving again while it is still being reported must not pay a second time.
    Decide(transaction, owner, "approve");
    EXPECT_EQ(Check(nonce), "SUCCESS");
    EXPECT_EQ(InWallet("SEKO"), seko + 12.5) << "only once";
    EXPECT_EQ(InGame("ORVA_NEW"), orva - 12.5);
}

TEST_F(PlayerTest, ARefusedTransactionExpires) {
    const double seko = InWallet("SEKO");
    const QJsonValue transaction = Post("/exchange/talin-to-seko", R"({"amount": 1})").Data();
    const QString owner = transaction["owner"].toString();
    EXPECT_EQ(Decide(transaction, owner, "refuse"), "400|" + owner);
    EXPECT_EQ(Check(transaction["nonce"].toString()), "EXPIRED");
    // A nonce that the server doesn't know gets the same answer as a refused one.
    EXPECT_EQ(Check("unknown"), "EXPIRED");
    EXPECT_EQ(InWallet("SEKO"), seko);
}

TEST_F(PlayerTest, CannotSpendMoreThanThereIs) {
    // The amount is put into the body unquoted, so the last one, which brings its own quotes,
    // arrives as text and not as a number.
    for (const QByteArray amount : {"1000000", "0", "-5", "\"much\""}) {
        EXPECT_EQ(Post("/exchange/swap-etoken", "{\"amount\": " + amount + "}").status, 400)
            << amount.toStdString();
        EXPECT_EQ(Post("/exchange/deposit-seko", "{\"amount\": " + amount + "}").status, 400)
            << amount.toStdString();
    }
}

TEST_F(PlayerTest, TheWalletNamesWhatIsPaid) {
    const int horse =
        State().horses.OwnedBy(State().accounts.FindByEmail(server::SampleData::Email)->id)[0].id;
    const QByteArray move = "{\"horse_id\":" + QByteArray::number(horse) + '}';
    const int piece =
        State().items.OwnedBy(State().accounts.FindByEmail(server::SampleData::Email)->id)[0].token;
    const QByteArray offer =
        "{\"price\":7,\"currency\":\"SEKO\",\"token_id\":" + QByteArray::number(piece) + '}';
    // The third has no price, since a seller pays nothing; the 7 SEKO are the buyer's affair.
    for (const auto& [path, body, price] : {std::tuple{"/lending/chain/lease-horse", move, "1 SEKO"},
                                            {"/exchange/orva-to-seko", R"({"amount":12.5})", "12.5 ORVA"},
                                            {"/item-shops/sell", offer, ""}}) {
        const double orva = InGame("ORVA_NEW"), seko = InWallet("SEKO");
        const QJsonObject transaction = Post(path, body).Data().toObject();
        QNetworkRequest request(QUrl(server->Address() + "/wallet?action=pay&data=" +
                                     QUrl::toPercentEncoding(QJsonDocument(transaction).toJson())));
        // Asks the wallet for JSON in place of its page. Call isn't used here, so the request is
        // made by hand, with the transaction encoded to pass whole through the address.
        request.setRawHeader("Accept", "application/json");
        const std::unique_ptr<QNetworkReply> reply(network.get(request));
        EXPECT_EQ(Finish(*reply).Json()["price"], price) << path;
        // Showing a transaction must not carry it out, so both balances stay as they were.
        EXPECT_EQ(std::pair(InGame("ORVA_NEW"), InWallet("SEKO")), std::pair(orva, seko));
    }
}

TEST_F(PlayerTest, TheWalletPageShowsWhatItIsAskedFor) {
    // The text holds a tag and an ampersand once decoded. The page must show them as characters,
    // or a message could add markup to it.
    const QString query = "/wallet?action=sign&data=hello%20%3Cb%3Eworld%26more&current_time=1";
    const QByteArray page = Call("GET", query).text;
    EXPECT_TRUE(page.contains("hello &lt;b&gt;world&amp;more")) << page.toStdString();

    const QString address = State().wallets.Addresses().first();
    // Sent as the page's form would send it, not as JSON, so the same decision has to be
    // understood in both ways.
    const QByteArray answer = Call("POST", "/wallet/decide",
                                   "action=sign&data=hello+world&decision=refuse&address=" + address.toUtf8(),
                                   "application/x-www-form-urlencoded")
                                  .text;
    EXPECT_TRUE(answer.contains("400|" + address.toUtf8())) << answer.toStdString();
}
