#pragma once

#include <QVariantList>

#include "engine/controls/Selectable.h"
#include "engine/controls/Sprite.h"

namespace engine {

/// A screen opens, over whatever was in sight.
struct OnScreenOpens : Signal<> {};

/// One choice out of a list that opens on a tap. -1 stands for none chosen.
class DropDown : public Selectable {
    Q_OBJECT
    Q_PROPERTY(QVariantList options READ OptionsForView NOTIFY changedForView)
    Q_PROPERTY(int value READ Value NOTIFY changedForView)
    Q_PROPERTY(QString caption READ Caption NOTIFY changedForView)
    Q_PROPERTY(bool open READ IsOpen NOTIFY openChanged)

public:
    struct Option {
        QString text;
        Sprite picture;
    };

    using Selectable::Selectable;

    const std::vector<Option>& Options() const { return m_options; }
    void SetOptions(std::vector<Option> options);  ///< chooses the first one, silently
    void SetOptions(const QStringList& texts);
    void AddOption(const Option& option);
    void ClearOptions() { SetOptions(std::vector<Option>()); }

    int Value() const { return m_value; }
    void SetValue(int value);
    void SetValueSilently(int value);

    /// What the closed control reads: the chosen option's text, until it is set to something else.
    const QString& Caption() const { return m_caption; }
    void SetCaption(const QString& caption);

    bool IsOpen() const { return m_open; }
    Q_INVOKABLE void Open();
    Q_INVOKABLE void Close();
    Q_INVOKABLE void Choose(int index);  ///< the player taps an option
    void OnScreenHidden() override { Close(); }

    Signal<int> changed;
    Signal<> opened;

Q_SIGNALS:
    void changedForView();
    void openChanged();

private:
    bool Take(int value);
    QVariantList OptionsForView() const;

    std::vector<Option> m_options;
    int m_value = 0;
    QString m_caption;
    bool m_open = false;
};

}  // namespace engine
