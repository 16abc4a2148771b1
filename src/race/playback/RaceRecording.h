#pragma once

#include "engine/objects/Component.h"
#include "race/playback/RaceData.h"

namespace Trovenna {
using namespace engine;

class GameController;

/// Writes down where the horses are while they run by themselves, so that playback can be tried without a
/// server's steps. The recording is kept as "data.txt" and in the preferences.
class RaceRecording : public Component {
public:
    explicit RaceRecording(GameController& game) : m_game(game) {}

    void RecordRaceStart();
    void RecordRaceSave();  ///< nothing when none was started
    static void WriteToFile(const RaceData& record);
    static QList<RaceStep> Load();  ///< none when there is no readable recording

    void OnFixedStep() override;

private:
    GameController& m_game;
    RaceData m_record;
    bool m_isRecording = false;
};

}  // namespace Trovenna
