#include "engine/device/qt/WholeFile.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QRegularExpression>
#include <QSaveFile>

namespace engine::WholeFile {
namespace {

/// The folder's mode protects a file until the file has got its own.
bool MakePrivateFolder(const QString& path) {
    constexpr auto ownerOnly = QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner;
    return QDir().exists(path) || (QDir().mkpath(path) && QFile::setPermissions(path, ownerOnly));
}

}  // namespace

std::optional<QByteArray> Read(const QString& path) {
    QFile file(path);
    if (!file.open(QFile::ReadOnly)) return std::nullopt;
    return file.readAll();
}

/// Flushed first: on a full disk QSaveFile::commit would put an empty file in place of the good one.
bool Write(const QString& path, const QByteArray& content) {
    QSaveFile file(path);
    return MakePrivateFolder(QFileInfo(path).path()) && file.open(QFile::WriteOnly) &&
           file.setPermissions(QFile::ReadOwner | QFile::WriteOwner) &&
           file.write(content) == content.size() && file.flush() && file.commit();
}

void Empty(const QString& path) {
    QFile file(path);
    if (MakePrivateFolder(QFileInfo(path).path()) && file.open(QFile::WriteOnly | QFile::Truncate))
        file.setPermissions(QFile::ReadOwner | QFile::WriteOwner);
}

/// QSaveFile writes to a copy whose name ends in a point and six random letters.
void Sweep(const QString& folder) {
    static const QRegularExpression copy("\\.[A-Za-z]{6}\\z");
    for (const QString& name : QDir(folder).entryList(QDir::Files | QDir::Hidden))
        if (name.contains(copy)) QFile::remove(folder + u'/' + name);
}

}  // namespace engine::WholeFile
