#pragma once

#include <QSet>
#include <QStringList>

#include "engine/device/Http.h"

/// Stands between the game and its network, and notes each request that changes something and is sent twice:
/// while its twin is on the way, or without the player having done anything in between.
class RequestWatch : public engine::Http {
public:
    explicit RequestWatch(std::unique_ptr<engine::Http> network) : m_network(std::move(network)) {}

    std::shared_ptr<engine::HttpCall> Send(const engine::HttpRequest& request, Callback callback) override;

    void PlayerActs() { m_sinceMove.clear(); }
    const QStringList& SentTwice() const { return m_twice; }

private:
    std::unique_ptr<engine::Http> m_network;
    QSet<QString> m_onTheWay;
    QSet<QString> m_sinceMove;
    QStringList m_twice;
};
