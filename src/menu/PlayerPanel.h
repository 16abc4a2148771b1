#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Who plays, what they own, and where they can go from here.
class PlayerPanel : public Component {
public:
    void OnCreated() override;

private:
    void ShowPlayer();
    void ShowBalances();

    Text txtName{this, "txtName"};
    Image imgAvatar{this, "imgAvatar"};
    Text txtOrva{this, "txtOrva"};
    Text txtTalin{this, "txtTalin"};
    Text txtSeko{this, "txtSeko"};
    Button btnSettings{this, "btnSettings"};
    Button btnSignOut{this, "btnSignOut"};
    Button btnHorse{this, "btnHorse"};
    Button btnTrack{this, "btnTrack"};
};

}  // namespace Trovenna
