#pragma once

#include "api/records/RaceRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// One race of the board.
class RaceBoardRow : public Cell<Record> {
public:
    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<Record>& race) override;

private:
    Button btnRace{this, "btnRace"};
    Text txtRace{this, "txtRace"};
    Text txtCourse{this, "txtCourse"};
    Text txtGates{this, "txtGates"};
};

/// The races that are open for entries, as the server tells and as its news change them. A tap shows what a race is
/// about.
class RaceBoard : public Component {
public:
    void OnCreated() override;

private:
    void Load();
    void OnRaces(bool success, int code, const QByteArray& body);
    void ShowRace(int index);

    List<RaceBoardRow> races{this, "races", {.cellSize = 112, .spacing = 12}};
    bool m_loading = false;
};

}  // namespace Trovenna
