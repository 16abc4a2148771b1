/*
 * Sets up the visible part of a race without the logic that would run it. The constructor builds
 * the stage and fills the twelve lanes, Load gives it a course, and Gallop poses the field for the
 * camera. The game must outlive the struct, which keeps a reference to it.
 */
#pragma once

#include "api/records/HorseRecords.h"
#include "content/scenery/TrackPostController.h"
#include "race/RaceStage.h"
#include "support/TestGame.h"

namespace Trovenna {

/// A horse that looks different for each number from 0.
inline HorseDetailData StagedHorse(int number) {
    // With twelve coats and the other looks repeating after 4, 6 or 12, numbers 0 to 11 all
    // differ, and 12 looks like 0 again with only another id.
    static const QStringList coats{"#6B3A1E", "#E9E5DC", "#2B2622", "#9A5226", "#8E9296", "#D2A45A",
                                   "#4A3020", "#7A2A1C", "#B98F4E", "#1F2A3A", "#8C6A66", "#B5BAC0"};
    HorseDetailData horse;
    horse.id = number + 1;
    horse.bloodline.color_code = coats[number % coats.size()];
    // Padded to two digits, so number 0 gives "bl_01" and number 11 "bl_12".
    horse.bloodline.code = QString("bl_%1").arg(number % 12 + 1, 2, 10, QChar('0'));
    horse.body_pattern = QString("BODY_%1").arg((number + 1) % 4 + 1);
    horse.characteristic = QString("char_0%1").arg(number % 6 + 1);
    horse.run_type_code = QString("rt_0%1").arg(number % 4 + 1);
    return horse;
}

// Names only the part and the model; the other fields keep their defaults.
inline WeaponData StagedItem(const QString& part, const QString& model) {
    WeaponData item;
    item.body_part = part;
    item.model_name = model;
    return item;
}

/// The 3D share of a race with twelve dressed horses in their lanes, and nobody who runs it.
struct StagedRace {
    explicit StagedRace(TestGame& game)
        : game(game), stage(RaceStage::Build(game.world.scenes.Active().Add("Race"))) {
        // Slots count from 0 and ids from 1, so slot 4 is the horse with id 5. The cameras get
        // their targets after the loop, when all twelve are in the list.
        for (int slot = 0; slot < 12; ++slot) {
            auto data = std::make_shared<HorseData>();
            data->RaceData = std::make_shared<RaceHorseData>(RaceHorseData{.id = slot + 1});
            horses.push_back(&stage.AddHorse(slot, data));
            horses.back()->LoadData(StagedHorse(slot), false);
            horses.back()->PlaceInLane();
        }
        cameras.SetTarget(horses);
    }

    void Load(const QString& course, const QString& surface = "TURF", const QString& weather = {},
              float distance = 1600) {
        // The one distance goes to the stage, the fence and the finish line, so these agree. The
        // game runs a moment between setting up the environment and placing the fence.
        stage.SetDistance(distance);
        environment.InitEnvironment(course, surface, {weather, &cameras.CamFollowTrans()}, {});
        game.Run(0.1);
        environment.InitFence(distance, course);
        environment.SetFinishLinePos(0, 0, distance);
        environment.ShowWeatherVFX(true);
    }

    /// The field at a gallop, with the horse of gate 5 in front at `z`.
    void Gallop(float z) {
        // Metres are counted back from `z`, one entry per slot: at z = 100, slot 0 stands at 93
        // and slot 4 at 100. It needs as many entries as there are horses.
        constexpr float Behind[] = {7, 2.2f, 11, 5, 0, 8.5f, 3.4f, 14, 1.1f, 9.5f, 6, 12.5f};
        environment.SetEnableStartLine(false);
        for (int slot = 0; slot < std::ssize(horses); ++slot) {
            BaseHorseController& horse = *horses[slot];
            // Keeps x, so each horse stays in its lane.
            horse.SetPosition({horse.Position().x(), 0, z - Behind[slot]});
            horse.PlayRun();
            horse.SetAnimSpeed(1.3 + 0.07 * slot);
            horse.RunSpeed = 17;
            horse.AutoPlay = true;
            // Slot 4 is tested first because it also divides by 4; only slots 0 and 8 get
            // MAX_SPEED.
            horse.SwitchLevelVFX(slot == 4       ? VFXLevel::SPURT
                                 : slot % 4 == 0 ? VFXLevel::MAX_SPEED
                                                 : VFXLevel::NORMAL_RUN);
        }
        // Comes after the loop, so the camera sees the leader's new position.
        cameras.UpdateCam(*horses[4]);
    }

    // The order of these members matters: `cameras` and `environment` are taken from `stage`,
    // which must be set before them.
    TestGame& game;
    RaceStage& stage;
    CameraManager& cameras = stage.cameraManager;
    EnvironmentController& environment = stage.environmentController;
    // Points to the horses that AddHorse returned, in slot order, without owning them.
    std::vector<BaseHorseController*> horses;
};

}  // namespace Trovenna
