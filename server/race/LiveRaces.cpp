/*
 * Turns the computed runs of races into numbered frames and publishes them as the clock moves on.
 * AdvanceTo finds the frames that fell due between two calls and sends them to the race's topic,
 * while a latecomer's request is answered with the frame of m_now. A frame holds places and the
 * address of a step file, whose content StepFile cuts from the same run.
 */
#include "server/race/LiveRaces.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include "engine/data/Record.h"

namespace server {

namespace {

// A spurt wins over the time. Otherwise the bounds belong to the later phase: a step at exactly
// 10,000 ms is already PHASE_2_1.
QString PhaseOf(const RaceRun::Step& step, int raceTime) {
    if (step.spurt) return "SPURT";
    return raceTime < 10'000 ? "PHASE_1" : raceTime < 45'000 ? "PHASE_2_1" : "PHASE_2_2";
}

}  // namespace

// The broker's callback holds `this`, so this object must live as long as the broker may call it.
LiveRaces::LiveRaces(Races& races, RaceRuns& runs, StompBroker& broker, const Files& files)
    : m_races(races), m_runs(runs), m_broker(broker), m_files(files) {
    // Whoever comes late asks for the frame of the moment.
    broker.OnSend("/app/live-race/current-data",
                  [this](const QString& body, const StompBroker::Publish& publish) {
                      const auto race = m_races.Find(body.trimmed().toInt());
                      // The gates open some time after the start, and until then FrameAt gives -1,
                      // which is no frame to send.
                      if (race && race->status == RaceStatus::Live && m_now >= race->GatesOpenAt())
                          publish("/user/topic/live-race/current-data/" + QString::number(race->id),
                                  Frame(*race, FrameAt(*race, m_now)));
                  });
}

void LiveRaces::AdvanceTo(qint64 now) {
    const qint64 before = std::exchange(m_now, now);
    // The first call just sets the clock. Without this, the frames of a running race would be sent
    // again from 0.
    if (before == 0) return;
    for (const Race& race : m_races.Unfinished()) {
        const QString topic =
            (race.isSpecial ? "/topic/live-special-race/" : "/topic/live-race/") + QString::number(race.id);
        if (!m_broker.HasSubscriber(topic)) continue;
        // With calls at 3,900 and 8,100 ms after the gates opened, frame 1 is already out and
        // frames 2, 3 and 4 follow. Before the gates open both ends are -1 and 0, so nothing is
        // sent.
        const int last = FrameAt(race, now);
        for (int frame = FrameAt(race, before) + 1; frame <= last; ++frame)
            m_broker.PublishToAll(topic, Frame(race, frame));
    }
}

int LiveRaces::LastFrame(const RaceRun& run) {
    constexpr int Grace = 5000;
    // Rounds up to a whole frame: a last finish at 71,300 ms gives 76,300 with the grace, and so
    // frame 39, which begins at 78,000.
    return (run.LastFinish() + Grace + FrameLength - 1) / FrameLength;
}

int LiveRaces::FrameAt(const Race& race, qint64 time) {
    if (time < race.GatesOpenAt()) return -1;
    // The cap keeps the number still once the race is over, so AdvanceTo finds nothing more to
    // send.
    return int(qMin<qint64>((time - race.GatesOpenAt()) / FrameLength, LastFrame(*m_runs.Of(race))));
}

LiveRaces::Steps LiveRaces::StepsOf(const RaceRun::Runner& runner, int from, int to) {
    Steps steps;
    // The step at `to` is left out, as it begins the next frame. A runner whose steps have run out
    // gets a shorter or empty list.
    const int end = qMin(to / RaceRun::StepLength, int(runner.steps.size()));
    for (int i = from / RaceRun::StepLength; i < end; ++i) {
        const RaceRun::Step& step = runner.steps[i];
        const int time = i * RaceRun::StepLength;
        steps.append({.p = PhaseOf(step, time),
                      .t = float(time),
                      .rt = time >= runner.entry.time ? runner.entry.time : 0,
                      .v = step.speed,
                      .mv = runner.topSpeed,
                      .d = step.distance,
                      .a = step.acceleration,
                      .s = step.energy,
                      .sps = step.speed / 6.5f});
    }
    return steps;
}

QByteArray LiveRaces::StepFile(const Race& race, int frame) {
    QList<Steps> horses;
    // Horses stand in the order of Runners(), as the positions in Frame do, so a viewer can match
    // them by index.
    for (const RaceRun::Runner& runner : m_runs.Of(race)->Runners())
        horses.append(StepsOf(runner, frame * FrameLength, (frame + 1) * FrameLength));
    return engine::WriteRecord(horses);
}

QByteArray LiveRaces::Frame(const Race& race, int frame) {
    const auto run = m_runs.Of(race);
    const int time = frame * FrameLength;
    QJsonArray positions;
    // Places count from 0 here, so the winner is 0, and -1 marks a horse that hasn't finished when
    // the frame begins.
    for (const RaceRun::Runner& runner : run->Runners())
        positions.append(runner.entry.time <= time ? runner.entry.place - 1 : -1);
    const QJsonObject data{
        {"frame", frame},
        {"currentTime", time},
        {"positions", positions},
        {"lastFrame", frame >= LastFrame(*run)},
        {"horseStepsUrl", m_files.AddressOf(QString("races/%1/steps/%2").arg(race.id).arg(frame))}};
    return QJsonDocument(data).toJson(QJsonDocument::Compact);
}

}  // namespace server
