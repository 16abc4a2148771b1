#pragma once

#include "ui/widgets/RaceListPagging.h"

namespace Trovenna {
using namespace engine;

/// The page bar under a list: the first page, those around the current one, the last page, and "..." where
/// pages are left out. A tap on a page goes out as OnBtnPageClickSignal; the list's owner then calls Pagging
/// with what it shows.
class ButtonPaging : public Control {
public:
    using Control::Control;

    Button m_btnPre{this, "m_btnPre"};
    Button m_btnNext{this, "m_btnNext"};
    RaceListPagging pageObj[9]{{this, "page1"}, {this, "page2"}, {this, "page3"},
                               {this, "page4"}, {this, "page5"}, {this, "page6"},
                               {this, "page7"}, {this, "page8"}, {this, "page9"}};
    QStringList Pages;  ///< the labels last shown

    void Init(int totalPage);
    void Pagging(int current, int last);
    void SetPaggingIteractable(bool interactable);  ///< off while a page is on its way
};

}  // namespace Trovenna
