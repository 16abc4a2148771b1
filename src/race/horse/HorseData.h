#pragma once

#include <QColor>
#include <memory>

#include "api/records/RaceHorseRecords.h"

namespace Trovenna {

struct HorsePartData {
    int Color = 0;
    bool Light = false;
};

/// Who runs from one gate, and how it ended.
struct HorseData {
    static constexpr int NotFinished = 99;

    QString _horseCustomName;
    int GateIndex = 0;                        ///< from 1
    int FinishPosition = NotFinished;         ///< from 0
    std::shared_ptr<RaceHorseData> RaceData;  ///< none for an empty gate
    HorsePartData Body;
    HorsePartData Hair;
    QColor color;

    /// 3 of "GATE_3"; 0 when the text names no gate.
    static int GateOf(QString text) { return text.remove("GATE_").toInt(); }

    QString HorseName() const { return RaceData ? RaceData->name : _horseCustomName; }
    bool IsAvailable() const { return RaceData && RaceData->id > 0; }
};

}  // namespace Trovenna
