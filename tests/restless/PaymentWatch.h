#pragma once

#include <QHash>
#include <QRegularExpression>
#include <QStringList>

/// Knows what the server has really done for the player, and what the game has learnt of it: by the answer,
/// or by reading again since. Whoever pays for the same once more before that pays blind.
class PaymentWatch {
public:
    /// `deed` is "POST /path".
    static bool Changes(const QString& deed);

    void OnSent(const QString& deed, double now);
    void OnDone(const QString& deed, double now);  ///< by the server
    void OnHeard(const QString& deed);             ///< by the game, from the server itself
    void OnTransactionDecided();  ///< the game has heard of the end of what the wallet has signed
    void OnEnded(const QString& deed) { m_onTheWay.remove(deed); }
    /// The game has heard that it failed, but the server is still at it, until it has done or refused it.
    void OnGivenUp(const QString& deed);
    void OnFinished(const QString& deed, bool isDone, double now);
    /// The game has got an answer to a reading that it sent at this time.
    void OnRead(const QString& reading, double sent);

    /// What has been paid blind, and what the game should have learnt by now. Begins anew.
    QStringList TakeFaults();

private:
    struct Doubt {
        double since;
        bool hasBalances = false, hasState = false;
        QString Lacks() const;
    };

    static QRegularExpression StateOf(const QString& deed);

    QHash<QString, Doubt> m_doubts;
    QHash<QString, double> m_onTheWay;
    QHash<QString, int> m_givenUp;  ///< how often the server has done the same again since
    QStringList m_faults;
};
