#pragma once

#include "api/records/MailRecords.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// What a mail pays, in a slot for each of the two currencies.
class RewardEmailElement : public Control {
public:
    using Control::Control;

    /// What is still to be claimed has the icon of the new currency, in which it will be paid.
    void InitData(const QList<Reward>& rewards, bool isClaimed);

private:
    struct Slot : Control {
        Slot(Control* whole, const QString& name) : Control(whole, name) { SetShown(false); }
        void Fill(const QList<Reward>& rewards, const QString& code, bool isClaimed);

        Text amount{this, "amount"};
        Image icon{this, "icon"};
    };

    Slot _objItemORVA{this, "_objItemORVA"};
    Slot _objItemTALIN{this, "_objItemTALIN"};
};

}  // namespace Trovenna
