/*
 * Samples the horses at each fixed step between RecordRaceStart and RecordRaceSave, and writes the
 * whole recording out at the end. Load brings it back through ReadRecording, which drops what no
 * race can have. While it records, it also keeps the time and distance on the panels up to date.
 */
#include "race/playback/RaceRecording.h"

#include "engine/Log.h"
#include "engine/World.h"
#include "engine/data/Record.h"
#include "race/horse/BaseHorseController.h"
#include "race/playback/StepConversion.h"
#include "race/scene/GameController.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {

namespace {
constexpr auto FileName = "data.txt";
}

void RaceRecording::RecordRaceStart() {
    Log::Line("[RecordRaceStart]");
    m_record = {};
    m_isRecording = true;
    m_game.UIController->SetTimeTextVisible(true);
}

/// A race scene's fixed step is as long as a step of the race.
void RaceRecording::OnFixedStep() {
    if (!m_isRecording) return;
    // The new step isn't in the list yet, hence the + 1: the first is stamped 100 ms, the tenth
    // 1000 ms.
    RaceStep step{.time = float((m_record.steps.size() + 1) * RaceStep::Length)};
    for (const BaseHorseController* horse : m_game.Horses) {
        // The track runs along the scene's z, which a step calls x.
        HorseRaceStep entry{.x = horse->Position().z()};
        (horse->IsActiveMaxSpeedBuff() ? entry.activeEffect : entry.disactiveEffect)
            << int(EffectType::MAX_SPEED);
        step.horses << entry;
    }
    m_record.steps << step;
    m_game.UIController->UpdateTime(step.time);
    m_game.UpdateDistance();
}

void RaceRecording::RecordRaceSave() {
    // The flag falls as it is read, so a second call writes nothing.
    if (std::exchange(m_isRecording, false)) WriteToFile(m_record);
}

void RaceRecording::WriteToFile(const RaceData& record) {
    const QByteArray text = WriteRecord(record);
    Device().preferences->Set("data", QString::fromUtf8(text));
    if (!Device().files->Write(FileName, text)) Log::Error("The recording could not be written to data.txt");
}

QList<RaceStep> RaceRecording::Load() {
    return ReadRecording(Device().files->Read(FileName).value_or(QByteArray()));
}

}  // namespace Trovenna
