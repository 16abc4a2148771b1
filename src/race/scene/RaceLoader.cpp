/*
 * Brings a race in through a chain of requests. A live race needs one answer and then the
 * subscription; a replay, a refused live race and a broadcast go through OnResult, which fetches
 * the steps from a separate file. Both ways meet in OnGetDataDone, which sets the distance and the
 * times, binds a record to each horse and hands the steps to the playback. The horses' details
 * come on their own, wait in m_undressed and are put on one per frame. Whatever goes wrong on the
 * way to the steps ends in Fail, after which a viewer's race can be loaded again.
 */
#include "race/scene/RaceLoader.h"

#include "api/GameplayApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "engine/data/Record.h"
#include "race/RaceStage.h"
#include "race/horse/BaseHorseController.h"
#include "race/playback/GameRecorderController.h"
#include "race/playback/StepConversion.h"
#include "race/scene/LiveConnection.h"
#include "race/scene/RaceCancellation.h"
#include "race/scene/RaceResult.h"
#include "race/scene/RaceSkip.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {

namespace {

constexpr int Refused = 400, Unknown = 404;
constexpr float SkipDistance = 301;  // metres before the finish, where the skip button leads

bool ReadProcess(int status, const QByteArray& body, RaceProcessData& process) {
    // The record is filled whatever the status is, so the caller can use the server's time even
    // from a refusal. A distance of 0 marks an answer without a race in it.
    process = ReadRecord<RaceProcess>(body).data;
    return status == 200 && process.distance > 0;
}

bool HasSteps(const RaceHorseData& horse) {
    return horse.id > 0 && !horse.steps.isEmpty();
}

/// A horse whose steps end before the line finishes at the last of them.
void CompleteRaceTimes(RaceResData& file, const RaceResData& listed) {
    for (RaceHorseData& horse : file.horses) {
        const auto found = std::ranges::find(listed.horses, horse.id, &RaceHorseData::id);
        // HasSteps comes first because last() needs a list that isn't empty. An rt of 0 on the
        // last step means that no finishing time is there, and the listed race_time takes its
        // place; a horse that isn't listed keeps the 0.
        if (HasSteps(horse) && found != listed.horses.end() && horse.steps.last().rt == 0)
            horse.steps.last().rt = found->race_time;
    }
}

}  // namespace

void RaceLoader::OnCreated() {
    game.raceOver.AddListener(this, [this] { m_details.clear(); });
}

// Asking the server

void RaceLoader::Load() {
    if (!game.isStreaming && game.RaceData().id == 0) return Fail();  // no race was chosen
    if (!game.IsLive()) return LoadReplay();
    Panels().SetRaceStatus(RaceStatus::LIVE);
    // Noted before the request leaves, and later given to the server clock along with the time in
    // the answer. Taken any later, it would hide how long the request was under way.
    m_askedAt = Device().time->SinceStart();
    GameplayApiHelper::GetRaceSocketProcessDetailById(game.RaceId(), AnswerTo(&RaceLoader::OnLiveRace));
}

void RaceLoader::LoadAgainAfterFailure() {
    // This is called on each new connection. Clearing the flag allows one new try per failure, and
    // a request that is still on its way isn't doubled.
    if (std::exchange(m_hasFailed, false) && !m_isLoaded) Load();
}

void RaceLoader::LoadReplay() {
    game.serverMode = GameController::ServerMode::replay;
    Panels().SetRaceStatus("REPLAY");
    GameplayApiHelper::GetRaceProcessById(game.RaceId(), AnswerTo(&RaceLoader::OnResult));
    Result().GetPrize();
}

RequestCallback RaceLoader::AnswerTo(void (RaceLoader::*handler)(int, const QByteArray&)) {
    RequestCallback callback(
        this, [=, this](bool, int status, const QByteArray& body) { (this->*handler)(status, body); });
    if (game.isStreaming) callback.Silently();  // the next race comes by itself
    // An answer with a bad status is left to the handler; a request that ended in any other way
    // fails here, without reaching it.
    return callback.WhenEnded([this](RequestEnd end) {
        if (end != RequestEnd::Answered) Fail();
    });
}

void RaceLoader::OnLiveRace(int status, const QByteArray& body) {
    RaceProcessData process;
    const bool isLive = ReadProcess(status, body, process);
    // The clock is set before the status is judged, so that a refused race corrects it too.
    if (GameServerTime* clock = GameServerTime::Instance(); clock && process.current_time > 0)
        clock->SetCurrentMilliseconds(process.current_time, m_askedAt);
    // This must come before the test of isLive, which is false for a refusal as well and would
    // turn every finished race into a failure.
    if (status == Refused) return LoadReplay();  // it isn't live
    if (!isLive) {
        game.raceRefused.Dispatch();
        // An answer of 200 without a distance is a plain failure. With any other status, such as
        // 500, the message leads to the login scene.
        if (status == 200) return Fail();
        return Fail([] { GameApp::Instance()->ChangeScene("Login"); });
    }

    Race().jackpot = process.jackpot;
    Race().jackpot_detail = process.jackpot_detail;
    // A broadcast takes the whole race from the server and goes on in OnResult, so it doesn't
    // subscribe to frames here.
    if (game.IsForGameStreaming())
        return GameplayApiHelper::GetDataRaceLive(game.RaceId(), AnswerTo(&RaceLoader::OnResult));
    OnGetDataDone(process, process.race_data);
    if (!Start().IsLate()) Panels().ShowLoadingRaceData(false);
    // Subscribing comes last, because its callback starts the race, and by then the horses must be
    // bound and the first steps handed over.
    Connection().Subscribe();
}

void RaceLoader::OnResult(int status, const QByteArray& body) {
    // A race that is neither live nor has a result may have been called off.
    if (status == Refused) return Cancelling().Ask([this] { Fail(); });
    // The answer is kept in the game and not in a local, since OnStepFile needs it again when the
    // file has come.
    if (!ReadProcess(status, body, game.RaceProcessData)) return Fail();
    Panels().ShowLoadingRaceData(false);
    Panels().ShowLoading(true);
    GameplayApiHelper::GetRaceProcessByUrl(
        game.RaceProcessData.data_url,
        {this, [this](bool success, const QByteArray& text) { OnStepFile(success, text); }});
}

void RaceLoader::OnStepFile(bool success, const QByteArray& text) {
    RaceResData file;
    if (!success || !TryReadRecord(text, file) || std::ranges::none_of(file.horses, HasSteps)) return Fail();
    Panels().ShowLoading(false);
    Skip().OfferButton();

    // A horse without steps would stand in its gate for ever: it is passed over.
    for (RaceHorseData& horse : file.horses)
        if (!HasSteps(horse)) horse = {};
    // The step file may lack finishing times, so they are filled in before the steps are built
    // from it.
    CompleteRaceTimes(file, game.RaceProcessData.race_data);
    OnGetDataDone(game.RaceProcessData, file);
    Start().StartUnlessWaiting();
}

void RaceLoader::Fail(const Callback<>& onBack) {
    Panels().ShowLoadingRaceData(false);
    Panels().ShowLoading(false);
    // A broadcast has nobody to read a message: it starts over, and onBack isn't used.
    if (game.isStreaming) return game.RestartScene();
    m_hasFailed = true;
    Panels().ShowPopupMess(true, true, {}, onBack);
}

// Setting the race up

void RaceLoader::OnGetDataDone(const RaceProcessData& process, const RaceResData& source) {
    game.IsRaceCreatedByUser = process.author.id > 0;
    game.stage->SetDistance(float(process.distance));
    Panels().ShowRaceDetail(process);
    // The record that the hub chose may be minutes old.
    Race().start_at = process.start_at;
    Race().real_start_at = process.real_start_at;
    Race().end_at = process.end_at;

    // A slot means the same horse in the steps, in the game and in the listed race, which is why
    // passed-over records are emptied and not removed. The shorter list sets the end: 10 records
    // leave two of 12 horses unbound. Where the listed race has no such slot, the record stands in
    // for it.
    for (qsizetype slot = 0; slot < source.horses.size() && slot < std::ssize(game.Horses); ++slot) {
        const RaceHorseData& record = source.horses[slot];
        if (record.id > 0) Bind(*game.Horses[slot], record, process.race_data.horses.value(slot, record));
    }
    m_isLoaded = true;

    Start().ClimbLadder();
    // The last argument is the place where the skip button leads: with the line at 1200 it is 899.
    Playback().RecordUpdateFromServer(
        BuildSteps(source.horses, Start().TimeMissed(), game.FinishLine() - SkipDistance));
}

// The record is taken by value, so clearing its steps leaves the source untouched, from which
// OnGetDataDone has yet to build the playback's steps.
void RaceLoader::Bind(BaseHorseController& horse, RaceHorseData record, const RaceHorseData& listed) {
    record.is_new_record = listed.is_new_record;
    record.steps.clear();  // the playback has them
    const int id = record.id;
    horse.Data->RaceData = std::make_shared<RaceHorseData>(std::move(record));
    const int gate = HorseData::GateOf(listed.gate);
    // A gate outside 1 to Gates is ignored, and the horse keeps the index it had. This is settled
    // before PlaceInLane puts it into its place.
    if (gate >= 1 && gate <= GameController::Gates) horse.Data->GateIndex = gate;

    horse.PlaceInLane();
    horse.ShowDefaultLook();  // it must be seen even if its detail never comes
    AskForDetail(id);
}

void RaceLoader::AskForDetail(int horseId) {
    const auto ask = [=, this](const RequestCallback& callback) {
        if (game.IsLive())
            MainMenuApiHelper::GetHorseById(horseId, callback);
        else
            MainMenuApiHelper::GetHorseByIdInRace(horseId, Race().id, callback);
    };
    const auto take = [this](int status, const QByteArray& body) {
        const HorseDetailData detail = ReadRecord<HorseDetailResponse>(body).data;
        if (detail.id > 0) m_undressed << detail;
        // True means that there is nothing more to ask: the detail has come, or the server
        // answered 400 or 404, which another try wouldn't change. After any other answer the horse
        // is asked for again.
        return detail.id > 0 || status == Refused || status == Unknown;
    };
    // A std::list leaves its elements where they are when it grows, so this reference, and
    // callbacks into the reading, hold while further horses are added. A vector could move them.
    LastingReading& reading = m_details.emplace_back(*this);
    reading.Begin(ask, take);
    // Counted before the try, so that the callback finds its own try in the count even if it runs
    // at once. It counts down on success and failure alike; otherwise one missing detail would
    // keep AreHorsesDressed() false.
    ++m_firstTries;
    reading.TryNow({this, [this](bool) { --m_firstTries; }});
}

/// One in each frame: after a lost connection all may come at once, in the middle of the race.
void RaceLoader::OnUpdate() {
    if (!m_undressed.isEmpty()) Dress(m_undressed.takeFirst());
}

void RaceLoader::Dress(const HorseDetailData& detail) {
    for (BaseHorseController* horse : game.GetListAvailableHorses()) {
        RaceHorseData& record = *horse->Data->RaceData;
        if (record.id != detail.id) continue;
        HorseDetailData look = detail;
        // A replay shows what the horse wore in that race, not what its detail says.
        if (!game.IsLive()) look.SetWeaponEquipped(record.horseEquipment);
        horse->LoadData(look, true);
        // Once the race is over the detail's career counts it, and the record's doesn't yet.
        if (!game.IsLive() || Connection().IsDue(ServerNow())) continue;
        const Career& career = detail.career;
        record.career = {career.win_count, career.lose_count, career.first_count, career.second_count,
                         career.third_count};
    }
}

}  // namespace Trovenna
