#pragma once

#include "core/GameApp.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// A scene's title and the way back to the main menu.
class PlaceholderPanel : public Component {
public:
    explicit PlaceholderPanel(const QString& title) { txtTitle.SetText(title); }

    void OnCreated() override {
        btnBack.clicked.AddListener(this, [] { GameApp::Instance()->ChangeScene("MainMenu"); });
    }

private:
    Text txtTitle{this, "txtTitle"};
    Button btnBack{this, "btnBack"};
};

}  // namespace Trovenna
