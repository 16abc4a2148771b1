#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// An NFT item or a booster of the vault.
struct VaultChoice {
    int place = 0;  ///< among all pages, from 0
    int Id = 0;
    QString ItemName;
    QString IconUrl;
    QString rarity;
};

struct VaultChoiceContext : ListContext {
    VaultChoice chosen;
};

/// One of the things to choose from.
class GuildChooseItemElement : public Cell<VaultChoice, VaultChoiceContext> {
public:
    static bool IsSame(const VaultChoice& before, const VaultChoice& now) { return before.Id == now.Id; }

    Button _btnChoose{this, "_btnChoose"};
    Text _textNo{this, "_textNo"};
    Text _textItemName{this, "_textItemName"};
    Image _imgAvatar{this, "_imgAvatar"};
    Image _imgRarity{this, "_imgRarity"};
    Control _tfmChoosingHighlight{this, "_tfmChoosingHighlight"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<VaultChoice>& thing) override;
};

}  // namespace Trovenna
