/*
 * Puts the in-race panels under a root object and gives them horses whose data is made up from the
 * gate number. The constructor builds the horses in an inactive branch, then creates the UI and
 * shows the race detail on it. Afterwards a test moves horses with Place and hands over results
 * from Prizes. Runner is the common source for owners and guild tags, so the field and the prize
 * list agree.
 */
#pragma once

#include "api/records/RaceProcessRecords.h"
#include "race/horse/BaseHorseController.h"
#include "race/ui/UIIngameController.h"
#include "support/SampleHorse.h"

namespace Trovenna {

/// The panels of a race and horses to show on them, without a race: the test moves and tells by hand.
struct SampleField {
    /// The horse in gate 3 belongs to player 7.
    explicit SampleField(Object& root, int count = 12) : ui(UIIngameController::AddTo(root)) {
        Object& stable = root.AddChild("Horses");
        stable.SetActive(false);  // nothing of them is drawn
        for (int gate = 1; gate <= count; ++gate) {
            const auto data = std::make_shared<HorseData>();
            data->GateIndex = gate;
            data->RaceData = std::make_shared<RaceHorseData>(Runner(gate));
            // Controllers are added in gate order, which is what lets Gate() find them by
            // position.
            horses.push_back(&BaseHorseController::AddTo(stable));
            horses.back()->Data = data;
        }
        ui.CreateUI();
        ui.ShowRaceDetail(race);
    }

    static RaceHorseData Runner(int gate) {
        const HorseDetailData horse = SampleHorse(gate);
        RaceHorseData runner;
        runner.id = horse.id;
        runner.name = horse.name;
        runner.sub_avatar = horse.sub_avatar;
        runner.gender = horse.gender;
        runner.blood_line = horse.bloodline;
        // Gates 3, 6, 9 and 12 get the tag; the others have an empty one.
        runner.guild.guild_tag = gate % 3 ? "" : "ACE";
        // Only gate 3 belongs to player 7. Other owners share a name but not an id: gate 5 has
        // 105.
        runner.owner = {gate == 3 ? "Ana" : "Tae-yang the Bold", gate == 3 ? 7 : 100 + gate,
                        runner.guild.guild_tag};
        runner.career = {.winCount = 2, .loseCount = 7, .firstCount = 2, .secondCount = 1, .thirdCount = 1};
        runner.highlight = gate == 3;
        runner.is_new_record = gate == 8;
        return runner;
    }

    static RaceDetailData SampleRace() {
        RaceDetailData race;
        race.name = "Tokyo Autumn Harvest Stakes";
        race.course.name = "TOKYO";
        race.distance.distance = 1200;
        race.field_type.type = "TURF";
        race.racing_class.name = "Class 3";
        race.weather.name = "RAINY";
        race.entry_fee = 25;
        race.total_prize = 1250.5;
        race.author.id = 4;
        race.race_conditions.doping = true;
        race.jackpot = true;
        race.jackpot_detail = {{.position = 1}};
        return race;
    }

    /// The horses finish in the order of their gates.
    RacePrizeRes Prizes() const {
        RacePrizeRes prizes;
        for (int place = 1; place <= int(horses.size()); ++place) {
            // The horse comes from SampleHorse, so its guild tag and user id are overwritten with
            // the runner's; otherwise the results could name another owner than the gate does.
            HorseDetailData horse = SampleHorse(place);
            horse.guild.guild_tag = Runner(place).guild.guild_tag;
            horse.user.id = Runner(place).owner.id;
            // Places 1 to 3 get 625.25, 312.625 and about 208.42, the rest 0. The next value falls
            // by 10 a place, from 120 for the first to 10 for the twelfth, and would reach 0 at a
            // thirteenth.
            prizes.data.append({place, place <= 3 ? 625.25 / place : 0, 130 - place * 10,
                                71'040 + place * 317, QString("GATE_%1").arg(place), horse});
        }
        return prizes;
    }

    // Gates count from 1 and the vector from 0; the gate must lie between 1 and the count given to
    // the constructor.
    BaseHorseController& Gate(int gate) const { return *horses[gate - 1]; }
    void Place(int gate, float z) const { Gate(gate).SetPosition({0, 0, z}); }

    UIIngameController& ui;
    UIIngameController::Horses horses;
    // This initializer runs before the constructor's body, which already shows the race.
    RaceDetailData race = SampleRace();
};

}  // namespace Trovenna
