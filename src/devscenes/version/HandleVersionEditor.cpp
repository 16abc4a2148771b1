/*
 * Reads, checks and rewrites the version file as one record. Each Up function hands a small change
 * to Change, which reads through GetCurrentVersion, so a broken file is refused before anything is
 * written. Failures end in Fail, which throws with the path in front.
 */
#include "devscenes/version/HandleVersionEditor.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <QSaveFile>
#include <stdexcept>

#include "engine/Log.h"
#include "engine/data/Record.h"

namespace Trovenna {
using namespace engine;

namespace {

[[noreturn]] void Fail(const QString& reason) {
    throw std::runtime_error(QString("%1: %2").arg(HandleVersionEditor::Path, reason).toStdString());
}

QByteArray ReadFile() {
    QFile file(HandleVersionEditor::Path);
    if (!file.open(QFile::ReadOnly)) Fail(file.errorString());
    return file.readAll();
}

void Change(void (*change)(VersionConfig&)) {
    VersionConfig version = HandleVersionEditor::GetCurrentVersion();
    change(version);
    // QSaveFile writes beside the real file and replaces it only at commit, so a failed write
    // leaves the old one whole.
    QSaveFile file(HandleVersionEditor::Path);
    if (!file.open(QFile::WriteOnly) || file.write(WriteRecord(version) + '\n') < 0 || !file.commit())
        Fail(file.errorString());
}

}  // namespace

VersionConfig HandleVersionEditor::GetCurrentVersion() {
    const QByteArray text = ReadFile();
    VersionConfig version;
    if (QString error; !TryReadRecord(text, version, &error)) Fail(error);

    // Reading passes over a value of the wrong kind, which writing would then lose.
    const QJsonObject written = QJsonDocument::fromJson(text).object();
    const QJsonObject read = QJsonDocument::fromJson(WriteRecord(version)).object();
    // If a number stands in the file as the text "3", the record written back holds something
    // else, and the key is reported. A key that the file lacks is let through.
    for (const QString& key : read.keys())
        if (written.contains(key) && written[key] != read[key]) Fail(key + " is of the wrong kind");
    return version;
}

void HandleVersionEditor::UpMajor() {
    Change([](VersionConfig& version) { ++version.MajorVersion; });
}

void HandleVersionEditor::UpMirnor() {
    Change([](VersionConfig& version) { ++version.MirnorVersion; });
}

void HandleVersionEditor::UpRevision() {
    Change([](VersionConfig& version) { ++version.CodeVersion; });
}

void HandleVersionEditor::UpBuild() {
    Change([](VersionConfig& version) { version.BuildVersion += u'1'; });
}

void HandleVersionEditor::ReadVersion() {
    // Logs the raw text unparsed, so it also shows a file that GetCurrentVersion would refuse.
    Log::Line(QString::fromUtf8(ReadFile()).trimmed());
}

void HandleVersionEditor::RefresFromJsonFile() {
    // The result is dropped; the call matters for what it throws.
    GetCurrentVersion();
}

}  // namespace Trovenna
