#pragma once

#include <QRandomGenerator>

#include "journeys/ServedGame.h"
#include "restless/RequestWatch.h"
#include "restless/TouchScreen.h"

namespace engine {
class InputField;
}

/// Plays the whole game without a plan: presses whatever a finger can reach, the new before the known, and
/// types odd texts, while the server now and then misbehaves. The seed decides the moves.
class RestlessPlayer : public ServedGame {
protected:
    void Begin(quint32 seed, const QString& email);
    void Move(const QString& favourite);  ///< what has this word in its name tempts most

    /// The server behaves again, and the player looks for the home panel. False when no way leads there.
    bool GoHome();

    QStringList Faults() const;  ///< of the looks, requests sent twice, and amounts that nobody typed
    QString Trail() const;       ///< the last moves
    QStringList Touched() const { return m_uses.keys(); }

private:
    struct Touch {
        TouchScreen::Spot spot;
        QPointF point;
    };
    using Weigh = std::function<double(const TouchScreen::Spot&)>;

    std::optional<Touch> Choose(const Weigh& weigh);
    void Use(const Touch& touch);
    void TapAgain(const Touch& touch);
    void TypeOver(engine::InputField& amount);
    void Write(engine::InputField& field);
    void Disturb();
    void SpoilAnswers();
    void CalmServer();
    void AnswerWallet(bool isCareless);
    void Wait(double seconds);
    bool IsHome() const;
    void Note(const QString& move);

    bool OneIn(int cases) { return m_chance.bounded(cases) == 0; }
    template <class T>
    T AnyOf(const QList<T>& choices) {
        return choices[m_chance.bounded(int(choices.size()))];
    }

    TouchScreen m_screen{game.world};
    RequestWatch* m_requests = nullptr;
    QRandomGenerator m_chance;
    QString m_email;
    QMap<QString, int> m_uses;  ///< by the names of the spots
    QStringList m_trail;
    QStringList m_mistyped;
};
