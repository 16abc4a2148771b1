#pragma once

#include <QRandomGenerator>

#include "engine/device/Http.h"
#include "restless/PaymentWatch.h"

/// A network that fails in bursts, between a game and its real server: requests never arrive, answers are
/// lost, late, or replaced by a gateway's, and the server may still be at what the game has heard to have
/// failed.
class BadLine : public engine::Http {
public:
    BadLine(std::unique_ptr<engine::Http> network, std::function<double()> now, quint32 seed)
        : m_network(std::move(network)), m_now(std::move(now)), m_chance(seed) {}

    bool isArmed = false;  ///< the next thing that the player pays for may begin a burst
    PaymentWatch payments;
    std::function<void(const QString&)> note = [](const QString&) {};

    void Strike();  ///< a burst begins
    void Mend() { m_until = 0; }
    bool IsBad() const { return m_now() < m_until; }
    void Pump();  ///< hands over what is late; once a frame

    std::shared_ptr<engine::HttpCall> Send(const engine::HttpRequest& request, Callback callback) override;

private:
    /// What becomes of a request.
    struct Failure {
        /// At the server, unless it never gets out of the device.
        enum Arrival { InTheDevice, Never, AtOnce, Late, AfterTheFailure } arrival;
        int status;  ///< that the game gets in place of the answer; 0 for none
    };
    static constexpr int Own = -1, OwnButLate = -2;  ///< the server's answer

    Failure FailureFor(const QString& deed);
    void Later(double seconds, std::function<void()> run) {
        m_due.emplace_back(m_now() + seconds, std::move(run));
    }
    void Deliver(const engine::HttpRequest& request, const QString& deed, Failure failure, double sent,
                 const Callback& callback);

    void FinishLate(const engine::HttpRequest& request, const QString& deed, int status,
                    const Callback& callback);
    void Hear(const QString& deed, const engine::HttpAnswer& answer, double sent);

    std::unique_ptr<engine::Http> m_network;
    std::function<double()> m_now;
    QRandomGenerator m_chance;
    double m_until = 0;
    QRegularExpression m_scope;  ///< what a burst hits besides payments
    std::array<Failure, 2> m_failures{};
    std::vector<std::pair<double, std::function<void()>>> m_due;
};
