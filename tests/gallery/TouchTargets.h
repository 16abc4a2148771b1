#pragma once

#include <QQuickItem>
#include <QStringList>

/// What a finger can press here but may well miss: everything smaller than a fingertip, by name and size.
QStringList SmallTargets(const QQuickItem& screen);
