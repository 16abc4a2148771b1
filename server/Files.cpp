/*
 * Indexes the files of three subfolders once, at construction, by their path relative to the root,
 * such as pictures/horses/horse_1.png. Reading and listing go through that index alone, so a file
 * added later stays unknown until a new Files is made.
 */
#include "server/Files.h"

#include <QDirIterator>
#include <QMimeDatabase>

namespace server {

Files::Files(const QString& folder) {
    const QDir root(QDir(folder).absolutePath());
    const QHash<QString, QStringList> parts{
        {"pictures", {"*.png", "*.jpg"}}, {"icons", {"*.png"}}, {"bundles", {"*.bundle"}}};
    for (auto part = parts.begin(); part != parts.end(); ++part) {
        QDirIterator files(root.filePath(part.key()), part.value(), QDir::Files,
                           QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString path = files.next();
            m_paths.insert(root.relativeFilePath(path), path);
        }
    }
}

QString Files::AddressOf(const QString& name) const {
    // An empty name stays empty, so a missing picture doesn't turn into an address.
    return name.isEmpty() || name.startsWith("http") ? name : m_server + "/files/" + name;
}

std::optional<Answer> Files::Read(const QString& name) const {
    const QString key = QString(name).remove('#');  // of a colour; no file's name holds one
    QFile file(m_paths.value(key));
    if (!m_paths.contains(key) || !file.open(QFile::ReadOnly)) return {};
    return Answer{200, file.readAll(),
                  QMimeDatabase().mimeTypeForFile(name, QMimeDatabase::MatchExtension).name().toUtf8()};
}

QStringList Files::NamesIn(const QString& folder) const {
    QStringList names;
    // The slash keeps pictures/horse from matching pictures/horses. A hash has no fixed order,
    // hence the sort, which puts horse_10 before horse_2.
    for (auto entry = m_paths.keyBegin(); entry != m_paths.keyEnd(); ++entry)
        if (entry->startsWith(folder + '/')) names << *entry;
    names.sort();
    return names;
}

}  // namespace server
