#pragma once

#include <QByteArray>
#include <QString>
#include <optional>

namespace engine {

/// Reads and writes the game's own files, which only the player can open. No file is ever half written.
namespace WholeFile {

std::optional<QByteArray> Read(const QString& path);
bool Write(const QString& path, const QByteArray& content);
/// Leaves nothing in it, even on a full disk.
void Empty(const QString& path);
/// Removes what writes that never came to their end have left in the folder.
void Sweep(const QString& folder);

}  // namespace WholeFile
}  // namespace engine
