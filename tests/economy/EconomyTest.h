#pragma once

#include "kit/Navigation.h"
#include "routes/EconomyRoutes.h"
#include "support/HubTest.h"
#include "support/SampleItems.h"
#include "support/Shopper.h"

namespace Trovenna {

using namespace Shopper;

/// Ana in the main menu, signed in by wallet, with 1250 ORVA, 80 TALIN and 3.5 SEKO.
struct EconomyTest : HubTest {
    static constexpr auto Prepared = R"({"code":200,"data":{"nonce":"n-1"}})";

    void SetUp() override {
        StartSignedIn();
        App().UnloadGameStream();
        App().IsLoginViaWallet = true;
        App().GetUserToken();
        Run(0.5);
    }

    /// Presses a button of the popup in front.
    void Tap(const QString& button) {
        Front(button).Press();
        Run(1);
    }
    QString Sent(const QString& path) const {
        const auto request = game->http->Find(path);
        return request ? QString(request->method + ' ' + request->body) : "nothing";
    }
    /// The player answers in the wallet and comes back.
    void ComeBackWith(const QString& answer) {
        game->Background(5);
        game->phone->clipboard = answer;
        Run(2);
    }
};

}  // namespace Trovenna
