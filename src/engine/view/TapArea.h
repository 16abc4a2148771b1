#pragma once

#include <QJSValue>
#include <QQuickItem>
#include <vector>

namespace engine {

/// Takes the taps on what it fills: every finger that lands and lifts here clicks, as does the mouse. What is
/// smaller than a fingertip can be hit from a little around it.
class TapArea : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(bool pressed READ IsPressed NOTIFY pressedChanged)
    Q_PROPERTY(double fingertip MEMBER m_fingertip)
    Q_PROPERTY(QJSValue takes READ Takes WRITE SetTakes)
    Q_PROPERTY(bool keepsFingers READ keepTouchGrab WRITE KeepFingers)

public:
    explicit TapArea(QQuickItem* parent = nullptr);

    bool IsPressed() const { return m_pressed; }  ///< by something that would click if it lifted now
    QJSValue Takes() const { return m_takes; }    ///< a function: whether a tap at a place is for this area
    void SetTakes(const QJSValue& takes) { m_takes = takes; }
    void KeepFingers(bool keeps);  ///< also from a list that they could scroll
    bool contains(const QPointF& place) const override;

Q_SIGNALS:
    void pressedChanged();
    void felt(QPointF place);     ///< a finger lands or moves
    void clicked(QPointF place);  ///< where it had landed

protected:
    void touchEvent(QTouchEvent* event) override;
    void touchUngrabEvent() override { LetGo(); }
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent*) override {}  // follows the press that it is about
    void mouseUngrabEvent() override { LetGo(); }
    void LetGo();  ///< what is held now won't click

private:
    struct Finger {
        int id;
        QPointF landed, place;
        const QQuickItem* screen;  ///< that it landed on, to compare only
    };

    void Land(int id, QPointF place);
    void Move(int id, QPointF place);
    void Lift(int id, QPointF place);
    void ShowPressed();
    const QQuickItem* ScreenAt(QPointF place) const;

    std::vector<Finger> m_fingers;
    double m_fingertip = 90;  ///< screen units
    QJSValue m_takes;
    bool m_pressed = false;
};

}  // namespace engine
