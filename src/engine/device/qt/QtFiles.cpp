/*
 * Keeps the game's files by plain name in one folder and reads the owner's configuration from
 * another. PathOf turns a name into a path, or into an empty one when the name is refused, which
 * the methods treat as a failure.
 */
#include "engine/device/qt/QtFiles.h"

#include <QFile>

#include "engine/Log.h"
#include "engine/device/qt/WholeFile.h"

namespace engine {
namespace {

/// Where the file of this name is; empty when it isn't a name.
QString PathOf(const QString& folder, const QString& name) {
    // Separators and the dot names could lead out of the folder.
    const bool isName = !name.isEmpty() && name != u"." && name != u".." && !name.contains(u'/') &&
                        !name.contains(u'\\') && !name.contains(QChar::Null);
    if (!isName) Log::Warn("A file's name was refused.");
    return isName ? folder + u'/' + name : QString();
}

}  // namespace

std::optional<QByteArray> QtFiles::Read(const QString& name) const {
    const QString path = PathOf(m_dataFolder, name);
    return path.isEmpty() ? std::nullopt : WholeFile::Read(path);
}

std::shared_ptr<QIODevice> QtFiles::Open(const QString& name) const {
    // A refused name gives a QFile without a name, which doesn't open, so the result is null here
    // too.
    const auto file = std::make_shared<QFile>(PathOf(m_dataFolder, name));
    return file->open(QFile::ReadOnly) ? file : nullptr;
}

bool QtFiles::Write(const QString& name, const QByteArray& content) {
    const QString path = PathOf(m_dataFolder, name);
    return !path.isEmpty() && WholeFile::Write(path, content);
}

void QtFiles::Delete(const QString& name) {
    const QString path = PathOf(m_dataFolder, name);
    if (!path.isEmpty()) QFile::remove(path);
}

std::optional<QByteArray> QtFiles::ReadConfiguration(const QString& name) const {
    const QString path = PathOf(m_configurationFolder, name);
    if (path.isEmpty()) return std::nullopt;

    constexpr auto others = QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther;
    // One such right is enough to refuse: 640 fails, 600 and 400 pass. A file that doesn't exist
    // has no rights and is left to the reading below.
    if (QFile::permissions(path) & others) {
        Log::Warn("The configuration file " + name +
                  " is open to others and was not read; its mode must be 600.");
        return std::nullopt;
    }
    return WholeFile::Read(path);
}

}  // namespace engine
