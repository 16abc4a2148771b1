/*
 * Checks that joining the parts of a clipboard text gives that text back, and that no answer is
 * both failure and signature.
 */
#include "Fuzz.h"
#include "core/WalletAnswer.h"

using namespace Trovenna;

void Feed(const QByteArray& text) {
    const QString clipboard = QString::fromUtf8(text);
    const QStringList answer = WalletAnswer::Read(clipboard);
    REQUIRE(answer.join('|') == clipboard);
    REQUIRE(!(WalletAnswer::IsFailure(answer) && WalletAnswer::IsSignature(answer, answer.value(1))));
}
