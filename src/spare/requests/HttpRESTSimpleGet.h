#pragma once

#include "spare/requests/HttpRESTController.h"

namespace Trovenna {

/// For trying the earlier layer by hand: fetches the server's test data of a race.
class HttpRESTSimpleGet : public Component {
public:
    /// The chosen race. A scene that has the application's state tells it here.
    std::function<int()> currentRaceId = [] { return 72; };

    void GetData(HttpRESTController::OnSuccess<QByteArray> onSuccess, HttpRESTController::OnError onError) {
        const QString path = "test/race/" + QString::number(currentRaceId());
        HttpRESTController().GET_DataJson(*this, path, {}, onSuccess, onError);
    }
};

/// A place for the next such trial.
class HttpScriptTest : public Component {};

}  // namespace Trovenna
