#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// One page of a CustomPagingUI.
class PagingButton : public Control {
public:
    using Control::Control;

    Button _btnClick{this, "_btnClick"};
    Text _textPageNum{this, "_textPageNum"};
    Control _objSelected{this, "_objSelected", Optional};  ///< shown for the current page

    int PageNum() const { return _pageNum; }
    void SetPageNum(int page);

private:
    int _pageNum = 0;
};

/// A page bar that keeps the current page itself: the first page, three in the middle and the last one.
class CustomPagingUI : public Control {
public:
    template <class Parent>
    CustomPagingUI(Parent* parent, const QString& name, Need need = Required) : Control(parent, name, need) {
        Listen();
    }

    Signal<int> OnClickPagingButton;  ///< also for a tap that leads nowhere else

    void Setup(int totalPage);  ///< starts at page 1
    void ResetPagingUI() { Setup(1); }
    void UpdateTotalPage(int totalPage);
    int CurrentPage() const { return mCurrentPage; }
    void SetInteractionAllButtons(bool on);

private:
    static constexpr int rMaxPagingButtons = 5;

    void Listen();
    void GoTo(int page);
    void Update();
    int FirstMiddlePage() const;

    Button _btnPrevious{this, "_btnPrevious"};
    Button _btnNext{this, "_btnNext"};
    PagingButton mListPagingButtons[rMaxPagingButtons]{{this, "_pagingButton_1stPage"},
                                                       {this, "_pagingButton_2ndPage"},
                                                       {this, "_pagingButton_3rdPage"},
                                                       {this, "_pagingButton_4thPage"},
                                                       {this, "_pagingButton_5thPage"}};
    Control _goLeftSymbolOfMorePage{this, "_goLeftSymbolOfMorePage"};
    Control _goRightSymbolOfMorePage{this, "_goRightSymbolOfMorePage"};
    int mTotalPage = 1;
    int mCurrentPage = 1;
    bool m_isOn = true;
};

}  // namespace Trovenna
