/*
 * Stands in for the device in tests: clock, network, sockets, secrets, files, phone and sound, all
 * kept in memory. Nothing happens by itself. Time moves only in Pass, requests wait until
 * AnswerKnown or a test answers them, and sockets open or close when told to. What the game did is
 * kept in lists and counters that a test can look at.
 */
#include "support/TestDevice.h"

#include <QBuffer>
#include <algorithm>

namespace {

// The sender's handle on a request. It shares the request with TestHttp, so a cancel is seen there
// when an answer comes.
class TestCall : public engine::HttpCall {
public:
    explicit TestCall(std::shared_ptr<TestHttp::Request> request) : m_request(std::move(request)) {}
    void Cancel() override { m_request->cancelled = true; }

private:
    std::shared_ptr<TestHttp::Request> m_request;
};

}  // namespace

// The returned pointer is the alarm's only owner, as the list holds it weakly. Letting go of it
// cancels the alarm.
std::shared_ptr<void> TestTime::SetAlarm(double seconds, std::function<void()> ring) {
    const auto alarm = std::make_shared<std::function<void()>>(std::move(ring));
    m_alarms.emplace(sinceStart + seconds, alarm);
    return alarm;
}

// Rings due alarms in order of time, with the clock set to each one's moment. An alarm of 3
// seconds that sets itself anew rings at 3, 6 and 9 during Pass(10), and the clock ends at 10.
void TestTime::Pass(double seconds) {
    const double end = sinceStart + seconds;
    while (!m_alarms.empty() && m_alarms.begin()->first <= end) {
        // Taken out before it rings, so the callback may set new alarms, which this loop also
        // rings if they fall due by `end`.
        const auto alarm = m_alarms.extract(m_alarms.begin());
        sinceStart = std::max(sinceStart, alarm.key());
        // Holding the lock keeps the function alive even if its owner lets go of it while it runs.
        if (const auto ring = alarm.mapped().lock()) (*ring)();
    }
    sinceStart = end;
}

// Ignores case, as HTTP does for header names. A missing header and an empty one both give an
// empty value.
QByteArray TestHttp::Request::Header(const QByteArray& name) const {
    for (const engine::HttpHeader& header : headers)
        if (header.name.compare(name, Qt::CaseInsensitive) == 0) return header.value;
    return {};
}

void TestHttp::Request::Answer(int status, const QByteArray& body) {
    // Taking the callback out first means a request is finished at most once: a second Answer or
    // Fail does nothing, even from within the callback.
    const auto once = std::exchange(callback, nullptr);
    if (!once || cancelled) return;
    engine::HttpAnswer answer;
    // A status of 400 or more is a protocol error but still brings its body.
    answer.outcome = status < 400 ? engine::HttpAnswer::Success : engine::HttpAnswer::ProtocolError;
    answer.status = status;
    answer.body = body;
    once(answer);
}

void TestHttp::Request::Fail(bool hasLeft, const QString& error) {
    const auto once = std::exchange(callback, nullptr);
    if (once && !cancelled) once({.error = error, .hasLeft = hasLeft});
}

// Never calls back at once. The request goes into `sent` as a record and into the waiting list for
// AnswerKnown.
std::shared_ptr<engine::HttpCall> TestHttp::Send(const engine::HttpRequest& request, Callback callback) {
    auto kept = std::make_shared<Request>();
    static_cast<engine::HttpRequest&>(*kept) = request;
    kept->callback = std::move(callback);
    sent.push_back(kept);
    m_waiting.push_back(kept);
    return std::make_shared<TestCall>(kept);
}

void TestHttp::Always(const QString& pathEnd, int status, const QByteArray& body) {
    // Leaves one rule for each path end. Where several ends fit a path, the rule added first wins,
    // and a replaced rule moves to the back.
    Never(pathEnd);
    m_rules.push_back({pathEnd, status, body});
}

void TestHttp::Never(const QString& pathEnd) {
    std::erase_if(m_rules, [&](const Rule& rule) { return rule.pathEnd == pathEnd; });
}

void TestHttp::AnswerKnown() {
    // The list is emptied first, so requests sent from the callbacks wait for the next call
    // instead of changing this loop.
    const auto waiting = std::exchange(m_waiting, {});
    for (const auto& request : waiting) {
        if (offline) {
            request->Fail();
            continue;
        }
        const auto rule = std::find_if(m_rules.begin(), m_rules.end(), [&](const Rule& known) {
            return request->Path().endsWith(known.pathEnd);
        });
        // Once held, a request stays held even if a rule for it comes later; the test has to
        // answer it by hand. It goes on waiting, so going offline still fails it.
        request->isHeld |= rule == m_rules.end();
        if (!request->isHeld)
            request->Answer(rule->status, altered ? altered(rule->body) : QByteArray(rule->body));
        else if (request->callback && !request->cancelled)
            m_waiting.push_back(request);
    }
}

// Searches from the newest, whether answered, cancelled or still waiting.
std::shared_ptr<TestHttp::Request> TestHttp::Find(const QString& pathEnd) const {
    const auto found = std::find_if(sent.rbegin(), sent.rend(),
                                    [&](const auto& request) { return request->Path().endsWith(pathEnd); });
    return found == sent.rend() ? nullptr : *found;
}

int TestHttp::Count(const QString& pathEnd) const {
    return int(std::count_if(sent.begin(), sent.end(),
                             [&](const auto& request) { return request->Path().endsWith(pathEnd); }));
}

void TestWebSocket::Accept() {
    // Set before the callback, so the game already finds the socket open there.
    isOpen = true;
    if (opened) opened();
}

void TestWebSocket::Drop(int code, const QString& reason) {
    isOpen = false;
    closed(code, reason);
}

std::unique_ptr<engine::WebSocket> TestWebSockets::Create() {
    auto socket = std::make_unique<TestWebSocket>();
    // The caller owns the socket, so `last` is good only while the caller keeps it.
    last = socket.get();
    ++created;
    return socket;
}

std::optional<QString> TestSecrets::Get(const QString& key) const {
    const auto value = values.constFind(key);
    // A locked store looks the same to the game as a missing key.
    return isLocked || value == values.constEnd() ? std::nullopt : std::optional(*value);
}

std::shared_ptr<QIODevice> TestFiles::Open(const QString& name) const {
    if (!files.contains(name)) return nullptr;
    const auto file = std::make_shared<QBuffer>();
    // The buffer has its own content, so a later Write does not change a file that is being read.
    file->setData(files[name]);
    file->open(QIODevice::ReadOnly);
    return file;
}

bool TestFiles::Write(const QString& name, const QByteArray& content) {
    // On a full disk the old content stays as it was.
    if (diskFull) return false;
    files[name] = content;
    return true;
}

// An empty file gives an empty array, which is not the same as no file.
std::optional<QByteArray> TestFiles::Find(const QHash<QString, QByteArray>& in, const QString& name) {
    const auto file = in.constFind(name);
    return file == in.constEnd() ? std::nullopt : std::optional(*file);
}

void TestPhone::OpenAddress(const QString& address) {
    // Recorded before the hook runs, so the hook can already see it.
    opened << address;
    if (whenOpened) whenOpened(address);
}

std::unique_ptr<engine::AudioSource> TestAudio::CreateSource() {
    auto source = std::make_unique<Source>();
    // Keeps a bare pointer in order of creation; the caller owns the source.
    sources.push_back(source.get());
    return source;
}
