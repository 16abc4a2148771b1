/*
 * Runs one version command, named by the only argument, from a table of editor functions. The exit
 * code is 0 when it is done, 1 when it threw a runtime error and 2 when there was no such command.
 */
#include <QMap>
#include <QStringList>
#include <QTextStream>
#include <stdexcept>

#include "devscenes/version/HandleVersionEditor.h"
#include "engine/Log.h"

int main(int argc, char** argv) {
    using Editor = Trovenna::HandleVersionEditor;
    const QMap<QString, void (*)()> commands{
        {"UpMajor", Editor::UpMajor},         {"UpMirnor", Editor::UpMirnor},
        {"UpRevision", Editor::UpRevision},   {"UpBuild", Editor::UpBuild},
        {"ReadVersion", Editor::ReadVersion}, {"RefresFromJsonFile", Editor::RefresFromJsonFile}};
    // A wrong number of arguments and an unknown name both end as null.
    const auto command = argc == 2 ? commands.value(argv[1]) : nullptr;
    if (!command) {
        QTextStream(stderr) << "In the project's folder, give one of: " << commands.keys().join(", ")
                            << Qt::endl;
        return 2;
    }

    // Set before the command runs, because ReadVersion gives its text only to the log.
    engine::Log::SetListener(
        [](engine::Log::Level, const QString& line) { QTextStream(stdout) << line << Qt::endl; });
    try {
        command();
    } catch (const std::runtime_error& error) {
        QTextStream(stderr) << error.what() << Qt::endl;
        return 1;
    }
}
