#pragma once

#include "race/scene/GameController.h"

namespace Trovenna {

/// The base of the classes that GameController hands its work to. They stand on its object and live as long
/// as it does, so they reach each other without asking whether the other is there.
class RacePart : public Component {
public:
    explicit RacePart(GameController& controller) : game(controller) {}

protected:
    RaceDetailData& Race() const { return *game.m_raceData; }
    UIIngameController& Panels() const { return *game.UIController; }
    CameraManager& Cameras() const { return *game.cameraManager; }
    GameRecorderController& Playback() const { return *game.gameRecorderController; }
    GameReplayController& FinishReplay() const { return *game.m_finishReplay; }
    RaceRecording& Recording() const { return *game.m_recording; }

    RaceLoader& Loader() const { return *game.m_loader; }
    RaceIntro& Intro() const { return *game.m_intro; }
    RaceStart& Start() const { return *game.m_start; }
    LiveConnection& Connection() const { return *game.m_connection; }
    RaceSkip& Skip() const { return *game.m_skip; }
    HomeStraight& Straight() const { return *game.m_homeStraight; }
    RaceResult& Result() const { return *game.m_result; }
    RaceEnding& Ending() const { return *game.m_ending; }
    RaceExits& Exits() const { return *game.m_exits; }
    RaceCancellation& Cancelling() const { return *game.m_cancellation; }

    // The reasons to change the scene's time. None ends another.
    void Freeze(bool isFrozen) const;  ///< the player is busy elsewhere
    void Hold(bool isHeld) const;      ///< the steps of the race are late
    void SlowDown(bool isSlow) const;

    static qint64 ServerNow();  ///< Unix milliseconds
    static void PlayMusic(const QString& piece, bool loop);

    GameController& game;

private:
    void ApplyTimeScale() const;
};

}  // namespace Trovenna
