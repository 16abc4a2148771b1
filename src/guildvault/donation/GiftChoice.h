#pragma once

#include <QMap>
#include <optional>

#include "engine/controls/List.h"

namespace Trovenna {
using namespace engine;

/// Something that the player owns and may give: an NFT item, or some boosters or tickets of one kind.
struct Gift {
    int place = 0;  ///< among all pages
    int key = 0;    ///< what the server is told: the item's token, the booster's id or the ticket's token
    QString name;
    QString type;
    QString rarity;
    QString img;
    std::optional<int> owned;  ///< of what comes in numbers
    QString typed;             ///< how many of them are to go

    int Amount() const { return typed.toInt(); }
};

/// What the player has ticked. It goes by the key, and so outlasts the page.
class GiftChoice : public ListContext {
public:
    static constexpr int rMaximumSelectedItemsToDonate = 20;

    Signal<> changed;

    bool Has(const Gift& gift) const { return m_chosen.contains(gift.key); }
    bool MayToggle(const Gift& gift) const {
        return Has(gift) || m_chosen.size() < rMaximumSelectedItemsToDonate;
    }

    void Set(const std::shared_ptr<Gift>& gift, bool isChosen) {
        if (isChosen)
            m_chosen[gift->key] = gift;
        else
            m_chosen.remove(gift->key);
        changed.Dispatch();
    }
    void Clear() {
        m_chosen.clear();
        changed.Dispatch();
    }

    QList<Gift> All() const {
        QList<Gift> gifts;
        for (const auto& gift : m_chosen) gifts << *gift;
        return gifts;
    }

private:
    QMap<int, std::shared_ptr<Gift>> m_chosen;
};

}  // namespace Trovenna
