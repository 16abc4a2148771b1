#pragma once

#include <QByteArray>
#include <cstdlib>

/// Called with one text after another, each made to reach code that none before it has reached.
void Feed(const QByteArray& text);

/// What must hold for every text.
#define REQUIRE(condition) \
    if (!(condition)) std::abort()

extern "C" [[gnu::used]] inline int LLVMFuzzerTestOneInput(const unsigned char* text, std::size_t size) {
    Feed(QByteArray(reinterpret_cast<const char*>(text), qsizetype(size)));
    return 0;
}
