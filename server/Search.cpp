#include "server/Search.h"

namespace server {
namespace {

QString Plain(const QString& text) {
    QString plain;
    for (const QChar letter : text.normalized(QString::NormalizationForm_KD).toCaseFolded()) {
        const bool isAccent = letter >= u'\u0300' && letter <= u'\u036F';
        if (!isAccent) plain += letter == u'ı' ? u'i' : letter;
    }
    return plain;
}

}  // namespace

bool Holds(const QString& text, const QString& wanted) {
    return Plain(text).contains(Plain(wanted.trimmed()));
}

}  // namespace server
