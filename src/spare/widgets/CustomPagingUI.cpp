/*
 * Runs a page bar of five numbered buttons with previous and next. Listen wires the taps once, and
 * each of them ends in GoTo, which stores the page, redraws and only then tells the listeners.
 * Setup and UpdateTotalPage redraw without telling anybody. Update works out the whole look afresh
 * from the total, the current page and the on switch, so whatever changes one of these has to call
 * it.
 */
#include "spare/widgets/CustomPagingUI.h"

#include <algorithm>

namespace Trovenna {

void PagingButton::SetPageNum(int page) {
    _pageNum = page;
    _textPageNum.SetText(QString::number(page));
}

void CustomPagingUI::Listen() {
    // The handler asks the button for its number at the time of the tap, because Update keeps
    // giving the buttons new numbers.
    for (PagingButton& button : mListPagingButtons)
        button._btnClick.clicked.AddListener(this, [this, &button] { GoTo(button.PageNum()); });
    _btnPrevious.clicked.AddListener(this, [this] { GoTo(std::max(mCurrentPage - 1, 1)); });
    _btnNext.clicked.AddListener(this, [this] { GoTo(std::min(mCurrentPage + 1, mTotalPage)); });
    Update();
}

void CustomPagingUI::Setup(int totalPage) {
    mCurrentPage = 1;
    UpdateTotalPage(totalPage);
}

void CustomPagingUI::UpdateTotalPage(int totalPage) {
    mTotalPage = totalPage;
    Update();
}

void CustomPagingUI::GoTo(int page) {
    mCurrentPage = page;
    Update();
    OnClickPagingButton.Dispatch(page);
}

void CustomPagingUI::SetInteractionAllButtons(bool on) {
    m_isOn = on;
    Update();
}

// The page on the second button; the next two follow it. Of 10 pages, page 5 gives 4, so the bar
// reads 1 4 5 6 10; page 10 gives min(9, 7) = 7, so it reads 1 7 8 9 10.
int CustomPagingUI::FirstMiddlePage() const {
    if (mTotalPage <= rMaxPagingButtons || mCurrentPage <= 3) return 2;
    return std::min(mCurrentPage - 1, mTotalPage - 3);
}

void CustomPagingUI::Update() {
    const bool hasMore = mTotalPage > rMaxPagingButtons;
    const int first = FirstMiddlePage();
    // Up to five pages the numbers are simply 1 to 5, and those above the total are hidden below.
    const int pages[rMaxPagingButtons] = {1, first, first + 1, first + 2, hasMore ? mTotalPage : 5};
    for (int i = 0; i < rMaxPagingButtons; ++i) {
        PagingButton& button = mListPagingButtons[i];
        button.SetPageNum(pages[i]);
        button.SetShown(i == 0 || pages[i] <= mTotalPage);
        button._objSelected.SetShown(pages[i] == mCurrentPage);
        button._btnClick.SetInteractable(m_isOn);
    }
    _goLeftSymbolOfMorePage.SetShown(hasMore && mCurrentPage > 3);
    _goRightSymbolOfMorePage.SetShown(hasMore && mCurrentPage < mTotalPage - 2);
    _btnPrevious.SetInteractable(m_isOn && mCurrentPage > 1);
    _btnNext.SetInteractable(m_isOn && mCurrentPage < mTotalPage);
}

}  // namespace Trovenna
