/*
 * Fills the field once, in OnCreated, with a horse for each gate, placed in its lane and dressed
 * from a record made up here rather than fetched.
 */
#include "devscenes/coats/StandingField.h"

#include "api/records/HorseRecords.h"
#include "race/horse/BaseHorseController.h"
#include "race/horse/HorseLookData.h"

namespace Trovenna {

namespace {

HorseDetailData RecordFor(int slot) {
    const HorseLookData& looks = HorseLookData::instance();
    HorseDetailData record;
    record.id = slot + 1;
    // Slots wrap round by remainder, so neither Bodies nor BodyTextures may be empty. The colour
    // code is the last word of the material's name.
    record.bloodline.color_code = looks.Bodies[slot % looks.Bodies.size()].name.section(u' ', -1);
    record.bloodline.code = QString("bl_%1").arg(slot + 1, 2, 10, QChar(u'0'));
    record.body_pattern = QString("BODY_%1").arg(slot % looks.BodyTextures.size() + 1);
    // Slot 6 is back at char_01, as slot 4 is back at rt_01 below.
    record.characteristic = QString("char_0%1").arg(slot % 6 + 1);
    record.run_type_code = QString("rt_0%1").arg(slot % 4 + 1);
    return record;
}

}  // namespace

void StandingField::OnCreated() {
    s_instance = this;
    for (int slot = 0; slot < Gates; ++slot) {
        BaseHorseController& horse = BaseHorseController::AddTo(m_stage);
        horse.Init(slot, std::make_shared<HorseData>());
        horse.PlaceInLane();
        horse.LoadData(RecordFor(slot), false);
        Horses.push_back(&horse);
    }
}

}  // namespace Trovenna
