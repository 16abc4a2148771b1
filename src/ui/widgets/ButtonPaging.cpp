/*
 * Works out the labels of the page bar and spreads them over a fixed row of nine elements, hiding
 * those left over.
 */
#include "ui/widgets/ButtonPaging.h"

#include <algorithm>

namespace Trovenna {

namespace {

QStringList Labels(int current, int last) {
    if (last < 2) return {"1"};
    const int first = current - 2 > 3 ? current - 2 : 2;
    // Page 6 of 10 gives first 4 and end 9, so the labels are 1 ... 4 5 6 7 8 ... 10. Those are
    // nine, as many as pageObj holds; a wider window would lose the last page.
    const int end = std::min(first + (current <= 3 ? 3 : 5), last);
    QStringList labels{"1"};
    if (first > 2) labels << "...";
    for (int page = first; page < end; ++page) labels << QString::number(page);
    if (end < last) labels << "...";
    return labels << QString::number(last);
}

}  // namespace

void ButtonPaging::Init(int totalPage) {
    if (totalPage < 2) return Pagging(1, 1);
    for (RaceListPagging& page : pageObj) page.SetShown(false);
}

void ButtonPaging::Pagging(int current, int last) {
    Pages = Labels(current, last);
    for (int i = 0; i < int(std::size(pageObj)); ++i) {
        RaceListPagging& page = pageObj[i];
        page.SetShown(i < Pages.size());
        page.m_txtPage.SetText(Pages.value(i));
        // A gap or a missing label gives 0, which matches no page counted from 1.
        page.index = Pages.value(i).toInt();
        page.m_objCurrent.SetShown(page.index == current);
    }
}

void ButtonPaging::SetPaggingIteractable(bool interactable) {
    for (RaceListPagging& page : pageObj) page.SetPaggingInteractable(interactable && !page.IsGap());
}

}  // namespace Trovenna
