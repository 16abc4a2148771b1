#pragma once

#include <QCoreApplication>
#include <QProcess>
#include <QThread>
#include <sstream>

namespace Trovenna {

/// Which part of some work a process has to do.
struct Share {
    explicit Share(const QStringList& arguments)
        : first(arguments.value(0).toInt()), step(arguments.value(1).toInt()) {}
    int first, step;
};

/// Starts this program once for each core, with the name of the work and a share of it, and gathers the rows
/// that they print.
template <class Row>
std::vector<Row> OnAllCores(const QString& work) {
    const int cores = QThread::idealThreadCount();
    std::vector<std::unique_ptr<QProcess>> shares;
    for (int core = 0; core < cores; ++core) {
        shares.push_back(std::make_unique<QProcess>());
        shares.back()->setProcessChannelMode(QProcess::ForwardedErrorChannel);
        shares.back()->start(QCoreApplication::applicationFilePath(),
                             {work, QString::number(core), QString::number(cores)});
    }
    std::vector<Row> rows;
    for (const auto& share : shares) {
        share->waitForFinished(-1);
        std::istringstream lines(share->readAllStandardOutput().toStdString());
        for (Row row; lines >> row;) rows.push_back(row);
    }
    return rows;
}

}  // namespace Trovenna
