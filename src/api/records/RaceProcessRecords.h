#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/RaceHorseRecords.h"
#include "api/records/RaceRecords.h"
#include "api/records/RewardRecords.h"

// A race as it runs or ran: its horses and times, and the prizes.
namespace Trovenna {

struct RaceProcessData {
    int id = 0;
    QString name;
    QString status;
    qint64 current_time = 0;  // the server's clock when it answered
    qint64 start_at = 0;
    qint64 real_start_at = 0;  // when the gates open
    qint64 end_at = 0;
    QString racing_class_name;
    QString field_type;
    int distance = 0;
    RaceResData race_data;
    Course course;
    QString data_url;  // where the steps of a finished race are
    bool jackpot = false;
    QList<JackpotRaceInfo> jackpot_detail;
    RaceConditionsInfo race_conditions;
    RaceAuthorUser author;
    GuildCreateRaceDescriptionInfo guild;
};

struct RaceProcess {
    int code = 0;
    RaceProcessData data;
};

struct RaceIngamePrize {
    int race_position = 0;
    double race_prize = 0;
    int experience_received = 0;
    int race_time = 0;
    QString gate;
    HorseDetailData horse;
};

struct RacePrizeRes {
    int code = 0;
    QList<RaceIngamePrize> data;
};

}  // namespace Trovenna
