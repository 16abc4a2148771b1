#pragma once

#include "journeys/LostAnswer.h"
#include "restless/BadLine.h"
#include "restless/TouchScreen.h"

/// Somebody on a train who wants one thing after another that costs or pays, by touch, and presses again
/// whatever seems to do nothing. The line fails in bursts; after each it gets a minute, and then the game
/// must show what the server has. The seed decides the moves.
class Passenger : public LostAnswer {
public:
    /// What somebody wants, as the way there: they mostly touch what lies furthest on it.
    struct Errand {
        const char *name, *player;
        QStringList way;  ///< names of controls; with "=" for what is typed: "?" for a new name, "@" for the
                          ///< player's address
    };
    static const QList<Errand>& Errands();

protected:
    /// `only` is an errand's name, or empty for any of a player's.
    void Begin(quint32 seed, const QString& only);
    void RunErrand();
    QStringList Faults() const { return m_faults; }
    QString Trail() const { return m_trail.mid(std::max<qsizetype>(0, m_trail.size() - 60)).join('\n'); }

private:
    struct Touch {
        TouchScreen::Spot spot;
        QPointF point;
        double weight = 0;
        QString text;
        int step = -1;
    };

    void Furnish();
    void Wait(double seconds);
    void Listen();
    std::vector<Touch> Touches(const QStringList& way);
    Touch Weigh(const TouchScreen::Spot& spot, const QStringList& way) const;
    void Move(const QStringList& way);
    bool WatchAdvert();
    void ReadNotice();
    void VisitWallet();
    bool GoHome();
    void Compare();
    void Note(const QString& what);

    TouchScreen m_screen{game.world};
    BadLine* m_line = nullptr;  ///< the game's
    QRandomGenerator m_chance;
    QList<Errand> m_errands;
    QString m_errand;    ///< under way
    int m_reached = -1;  ///< of its steps
    QStringList m_trail, m_faults;
    QMap<QString, int> m_told;  ///< messages that the player hasn't asked for, since the burst began
    QString m_message;          ///< in front
    int m_watched = 0;          ///< the turn of the latest advert
};
