/*
 * Turns a class name into a numbered badge or the free style one.
 */
#include "kit/horse/ClassElement.h"

#include "content/SpriteManager.h"
#include "kit/Texts.h"

namespace Trovenna {

void ClassElement::InitClassUI(const QString& className) {
    // Only 0 is held back here: number 3 gets the "Class 3" badge, while number 8 also goes on and
    // shows as free style.
    if (Texts::ClassNumber(className) != 0) InitOrFreeStyle(className);
}

void ClassElement::InitOrFreeStyle(const QString& className) {
    constexpr int Classes = 7;
    const int number = Texts::ClassNumber(className);
    const bool hasBadge = number >= 1 && number <= Classes;
    txtClassNumber.SetText(hasBadge ? QString::number(number) : QString());
    imgClass.SetSprite(
        SpriteManager::Instance()->GetImageUI(hasBadge ? QString("Class %1").arg(number) : "FreeStyle"));
}

}  // namespace Trovenna
