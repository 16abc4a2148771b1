#pragma once

#include <QByteArray>

/// A server's answer with the longest names and the largest amounts that its fields may hold, to see what a
/// window does with them. Zeros stay: what is free remains free.
QByteArray AtItsLongest(const QByteArray& answer);
