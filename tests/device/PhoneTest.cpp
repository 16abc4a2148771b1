/*
 * Checks which addresses DesktopPhone passes on to the system, and how it treats the clipboard,
 * the choice of a picture and the time. Desktop registers itself with QDesktopServices, so that
 * opened addresses end up in a list instead of a real browser. It has to be there before the first
 * address is opened.
 */
#include <gtest/gtest.h>

#include <QDesktopServices>
#include <QUrl>

#include "WaitFor.h"
#include "engine/device/qt/DesktopPhone.h"
#include "engine/device/qt/SystemTime.h"

namespace {

/// Plays the desktop that opens addresses.
class Desktop : public QObject {
    Q_OBJECT
public:
    Desktop() {
        for (const char* scheme : Schemes) QDesktopServices::setUrlHandler(scheme, this, "Open");
    }
    // Qt keeps only a pointer to the handler, so it must be taken back before this object is gone.
    ~Desktop() override {
        for (const char* scheme : Schemes) QDesktopServices::unsetUrlHandler(scheme);
    }
    // Qt calls this by its name, hence Q_INVOKABLE. The encoded form keeps escapes such as %2F, so
    // the lists can be compared exactly.
    Q_INVOKABLE void Open(const QUrl& address) { opened << QString::fromLatin1(address.toEncoded()); }

    QStringList opened;

private:
    // Schemes that must be refused are here too, so that one opened by mistake shows up in the
    // list.
    static constexpr const char* Schemes[] = {"http",   "https",  "file",     "javascript",
                                              "tpdapp", "market", "itms-apps"};
};

TEST(PhoneTest, OpensOnlyTheWebAndKnownApps) {
    Desktop desktop;
    engine::DesktopPhone phone({});
    const QStringList safe{"https://example.com/a%2Fb?q=%20+", "http://example.com",
                           "tpdapp://open?params=%7B%22a%22%3A1%7D", "market://details?id=x",
                           "itms-apps://itunes.apple.com/app/id1"};
    for (const QString& address : safe) phone.OpenAddress(address);
    for (const char* address :
         {"file:///etc/passwd", "/etc/passwd", "javascript:alert(1)", "https:", "-x", "$(id)", ""})
        phone.OpenAddress(address);
    // One comparison checks that the allowed addresses came unchanged and in order, and that the
    // others added nothing.
    EXPECT_EQ(desktop.opened, safe);
}

TEST(PhoneTest, TheGameMayKeepAnAddressToItself) {
    Desktop desktop;
    engine::PhoneOptions options;
    // By returning true the game takes the address, and the desktop never sees it.
    options.openInside = [](const QString& address) { return address.contains("/wallet"); };
    engine::DesktopPhone phone(options);
    phone.OpenAddress("http://localhost/wallet?x=1");
    phone.OpenAddress("http://localhost/news");
    EXPECT_EQ(desktop.opened, QStringList("http://localhost/news"));
}

TEST(PhoneTest, TellsOfAnAddressThatNothingOpens) {
    QStringList unopened;
    engine::PhoneOptions options;
    options.tellUnopened = [&](const QString& address) { unopened << address; };
    engine::DesktopPhone phone(options);
    // No Desktop lives in this test, so no handler takes the address.
    phone.OpenAddress("market://details?id=x");
    EXPECT_EQ(unopened, QStringList("market://details?id=x"));
}

TEST(PhoneTest, SharesTheClipboard) {
    engine::DesktopPhone phone({});
    phone.SetClipboard("0xé");
    EXPECT_EQ(phone.Clipboard(), "0xé");
    // An empty text has to replace the old one, not be ignored.
    phone.SetClipboard("");
    EXPECT_EQ(phone.Clipboard(), "");
}

TEST(PhoneTest, WithoutADialogNoPictureIsChosen) {
    engine::DesktopPhone phone({});
    std::optional<QString> chosen;
    phone.PickPicture([&](const QString& path) { chosen = path; });
    EXPECT_TRUE(WaitFor([&] { return chosen.has_value(); }));
    // The callback comes even so, with an empty path. The optional tells that from no call at all.
    EXPECT_EQ(chosen, QString());
}

TEST(SystemTimeTest, StartsAtZeroAndGoesOn) {
    const engine::SystemTime time;
    const double start = time.SinceStart();
    EXPECT_GE(start, 0);
    EXPECT_LT(start, 5);
    EXPECT_TRUE(WaitFor([&] { return time.SinceStart() > start + 0.01; }));
    // Seconds instead of milliseconds would be a thousand times too small to pass.
    EXPECT_GT(time.UnixMilliseconds(), 1'700'000'000'000);
}

}  // namespace

#include "PhoneTest.moc"
