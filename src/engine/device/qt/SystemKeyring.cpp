/*
 * Talks to the desktop's keyring through QtKeychain jobs on a worker thread. Ask posts the making
 * of a job to the worker and returns a future, which the job's end fulfils. Read passes that
 * future on, so its caller decides how long to wait; Write waits for it itself, up to a second.
 */
#include "engine/device/qt/SystemKeyring.h"

#include <qt6keychain/keychain.h>

#include <QCoreApplication>
#include <QUuid>

#include "engine/device/qt/WholeFile.h"

namespace engine {
namespace {

constexpr std::chrono::milliseconds Patience(1000);

}  // namespace

SystemKeyring::SystemKeyring(const QString& entry)
    : m_entry(entry), m_thread(new QThread), m_worker(new QObject) {
    m_worker->moveToThread(m_thread);
    QObject::connect(m_thread, &QThread::finished, m_worker, &QObject::deleteLater);
    m_thread->start();
}

SystemKeyring::~SystemKeyring() {
    m_thread->quit();
    // A QThread must not be deleted while it runs, so it goes only if it ended within the second.
    if (m_thread->wait(Patience.count())) delete m_thread;  // one that hangs is left behind
}

QString SystemKeyring::EntryOf(const QString& folder) {
    const QString path = folder + "/keyring-entry";
    if (const auto name = WholeFile::Read(path)) return QString::fromUtf8(*name);
    const QString name = "secrets " + QUuid::createUuid().toString(QUuid::WithoutBraces);
    WholeFile::Write(path, name.toUtf8());
    return name;
}

std::future<std::optional<QString>> SystemKeyring::Read() {
    return Ask([] { return new QKeychain::ReadPasswordJob(QCoreApplication::applicationName()); });
}

bool SystemKeyring::Write(const QString& text) {
    auto written = Ask([text] {
        auto* const job = new QKeychain::WritePasswordJob(QCoreApplication::applicationName());
        job->setTextData(text);
        return job;
    });
    // A write that takes longer counts as failed, although it may still be carried out afterwards.
    return written.wait_for(Patience) == std::future_status::ready && written.get().has_value();
}

std::future<std::optional<QString>> SystemKeyring::Ask(const std::function<QKeychain::Job*()>& makeJob) {
    const auto answer = std::make_shared<std::promise<std::optional<QString>>>();
    auto result = answer->get_future();
    // The job is made on the worker's thread, whose event loop it needs. Everything is captured by
    // copy and nothing through this, because a thread that hangs can outlive the keyring object.
    QMetaObject::invokeMethod(m_worker, [answer, makeJob, entry = m_entry] {
        QKeychain::Job* const job = makeJob();
        job->setKey(entry);
        QObject::connect(job, &QKeychain::Job::finished, job, [answer, job] {
            // A missing entry is an answer too: reading it gives an empty text, while nullopt
            // means that the keyring failed.
            const bool done = job->error() == QKeychain::NoError || job->error() == QKeychain::EntryNotFound;
            const auto* const reading = qobject_cast<QKeychain::ReadPasswordJob*>(job);
            answer->set_value(done ? std::optional(reading ? reading->textData() : QString()) : std::nullopt);
        });
        job->start();
    });
    return result;
}

}  // namespace engine
