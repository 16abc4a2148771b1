#pragma once

#include <QHash>
#include <QStringList>
#include <QUrl>
#include <deque>
#include <map>

#include "engine/device/Services.h"

/// The device as tests see it: nothing leaves the process, and everything the game does to it can be read.

class TestTime : public engine::TimeSource {
public:
    double SinceStart() const override { return sinceStart; }
    qint64 UnixMilliseconds() const override { return unixAtStart + qint64(sinceStart * 1000); }
    std::shared_ptr<void> SetAlarm(double seconds, std::function<void()> ring) override;

    /// Each alarm rings at its time. Adding to `sinceStart` instead is a stall, after which they ring late.
    void Pass(double seconds);

    double sinceStart = 0;
    qint64 unixAtStart = 1'700'000'000'000;

private:
    std::multimap<double, std::weak_ptr<std::function<void()>>> m_alarms;
};

/// Keeps every request until the test answers it, or answers by itself where the test has said how.
class TestHttp : public engine::Http {
public:
    struct Request : engine::HttpRequest {
        Callback callback;
        bool cancelled = false;
        bool isHeld = false;  ///< no rule was there for it when it was sent: only the test answers it

        QString Path() const { return QUrl(address).path(); }
        QByteArray Header(const QByteArray& name) const;
        void Answer(int status, const QByteArray& body = {});
        /// As when the server can't be reached.
        void Fail(bool hasLeft = true, const QString& error = {});
    };

    std::shared_ptr<engine::HttpCall> Send(const engine::HttpRequest& request, Callback callback) override;

    /// From now on requests whose path ends so are answered, in the next frame. Those that wait for the test
    /// go on waiting: the game must ask again.
    void Always(const QString& pathEnd, int status, const QByteArray& body);
    void Never(const QString& pathEnd);  ///< from now on they wait for the test again
    void AnswerKnown();                  ///< called by the game's clock

    std::shared_ptr<Request> Last() const { return sent.empty() ? nullptr : sent.back(); }
    std::shared_ptr<Request> Find(const QString& pathEnd) const;  ///< the latest one
    int Count(const QString& pathEnd) const;

    std::vector<std::shared_ptr<Request>> sent;
    bool offline = false;  ///< nothing can be reached, whatever the rules say
    /// What becomes of the answers that the rules give.
    std::function<QByteArray(const QByteArray&)> altered;

private:
    struct Rule {
        QString pathEnd;
        int status;
        QByteArray body;
    };
    std::vector<Rule> m_rules;
    std::deque<std::shared_ptr<Request>> m_waiting;
};

class TestWebSocket : public engine::WebSocket {
public:
    void Open(const QString& to) override { address = to; }
    void SendText(const QString& text) override { sent << text; }
    void Ping() override {
        if (isOpen && answersPings && ponged) ponged();
    }
    void Close(int code, const QString&) override { closedWith = code; }
    bool IsOpen() const override { return isOpen; }

    // What the other side does.
    void Accept();
    void Receive(const QString& text) { textReceived(text); }
    void Drop(int code = 1006, const QString& reason = {});

    QString address;
    QStringList sent;
    bool answersPings = true;
    int closedWith = 0;
    bool isOpen = false;
};

class TestWebSockets : public engine::WebSockets {
public:
    std::unique_ptr<engine::WebSocket> Create() override;
    TestWebSocket* last = nullptr;  ///< the one made last; it belongs to the game
    int created = 0;
};

class TestPreferences : public engine::Preferences {
public:
    bool Has(const QString& key) const override { return values.contains(key); }
    QVariant Get(const QString& key) const override { return values.value(key); }
    void Set(const QString& key, const QVariant& value) override { values[key] = value; }
    void Delete(const QString& key) override { values.remove(key); }
    QHash<QString, QVariant> values;
};

class TestSecrets : public engine::Secrets {
public:
    bool IsReady() const override { return !isLocked; }
    std::optional<QString> Get(const QString& key) const override;
    void Set(const QString& key, const QString& value) override { values[key] = value; }
    void Delete(const QString& key) override { values.remove(key); }
    QHash<QString, QString> values;
    bool isLocked = false;
};

class TestFiles : public engine::Files {
public:
    std::optional<QByteArray> Read(const QString& name) const override { return Find(files, name); }
    std::shared_ptr<QIODevice> Open(const QString& name) const override;
    bool Write(const QString& name, const QByteArray& content) override;
    void Delete(const QString& name) override { files.remove(name); }
    std::optional<QByteArray> ReadConfiguration(const QString& name) const override {
        return Find(configuration, name);
    }

    QHash<QString, QByteArray> files;
    QHash<QString, QByteArray> configuration;
    bool diskFull = false;

private:
    static std::optional<QByteArray> Find(const QHash<QString, QByteArray>& in, const QString& name);
};

class TestPhone : public engine::Phone {
public:
    void SetClipboard(const QString& text) override { clipboard = text; }
    QString Clipboard() const override { return clipboard; }
    void OpenAddress(const QString& address) override;
    void Quit() override { hasQuit = true; }
    QString Platform() const override { return "ANDROID"; }
    bool IsOnline() const override { return online; }
    void KeepScreenOn(bool on) override { screenKeptOn = on; }
    void PickPicture(std::function<void(const QString&)> chosen) override { chosen(picture); }

    QString clipboard;
    QStringList opened;
    std::function<void(const QString&)> whenOpened;  ///< what the phone does with an address
    QString picture;
    bool online = true;
    bool hasQuit = false;
    bool screenKeptOn = false;
};

/// Work takes no time.
class TestBackground : public engine::Background {
public:
    void Run(std::function<void()> work, std::function<void()> done) override { work(), done(); }
};

class TestAudio : public engine::Audio {
public:
    class Source : public engine::AudioSource {
    public:
        void Play(const QString& newClip, bool newLoop) override {
            clip = newClip, loop = newLoop, state = Playing;
        }
        void PlayOnce(const QString& effect) override { effects << effect; }
        void Pause() override {
            if (state == Playing) state = Paused;
        }
        void Resume() override {
            if (state == Paused) state = Playing;
        }
        void Stop() override { state = Stopped, effects.clear(); }
        State GetState() const override { return state; }
        void SetVolume(double to) override { volume = to; }
        double Volume() const override { return volume; }

        QString clip;
        QStringList effects;  ///< since the last stop
        bool loop = false;
        State state = Stopped;
        double volume = 1;
    };

    std::unique_ptr<engine::AudioSource> CreateSource() override;
    void SetSuspended(bool is) override { suspended = is; }

    std::vector<Source*> sources;  ///< in the order the game made them; they belong to the game
    bool suspended = false;
};
