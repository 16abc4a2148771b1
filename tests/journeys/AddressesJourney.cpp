#include "api/ApiConfig.h"
#include "server/ServerFixture.h"

using namespace Trovenna;

namespace {

/// What no screen of the game asks for, and so the local server doesn't play.
const QStringList NotPlayed{"",
                            "/auth/mobile-login",
                            "/debug/race/master-data",
                            "/exchange/claim-dorra",
                            "/exchange/claim-zomi",
                            "/samples",
                            "/samples/{0}",
                            "/statistic-races",
                            "/stream/data/flux",
                            "/test/race/{0}",
                            "/test/socket",
                            "/user/available-horse/list"};

struct AddressesJourney : ServerFixture {
    /// Signed out: an address that is there refuses, or answers what is wrong.
    bool IsThere(const QString& path) {
        const QString address = QString(path).replace("{0}", "1").replace("{1}", "1").replace("{2}", "1");
        return std::ranges::any_of(QList<QByteArray>{"GET", "POST", "PUT", "DELETE"},
                                   [&](const QByteArray& method) {
                                       return Call(method, "/api/v1" + address).Message() != "Not found";
                                   });
    }
};

}  // namespace

TEST_F(AddressesJourney, TheLocalServerHasEveryAddressThatTheGameCalls) {
    QStringList missing;
    for (const QString& path : ApiConfig::APIConfig)
        if (!NotPlayed.contains(path) && !IsThere(path)) missing << path;
    missing.sort();
    EXPECT_EQ(missing.join("\n").toStdString(), "") << "a route in server/ is missing";
}
