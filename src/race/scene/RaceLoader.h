#pragma once

#include <list>

#include "core/LastingReading.h"
#include "race/scene/RacePart.h"

namespace Trovenna {

/// Fetches a race from the server, live while it is running and as a replay when it is over, puts its horses
/// into the gates and hands its steps to the playback.
class RaceLoader : public RacePart {
public:
    using RacePart::RacePart;

    void Load();
    void LoadAgainAfterFailure();

    /// The race can't be shown: the viewer is told, and a broadcast begins again.
    void Fail(const Callback<>& onBack = {});

    bool IsLoaded() const { return m_isLoaded; }  ///< the horses are known, and when they start
    /// As far as their details came at the first try. The others are asked for until the race is over.
    bool AreHorsesDressed() const { return m_firstTries == 0 && m_undressed.isEmpty(); }

    void OnCreated() override;
    void OnUpdate() override;

private:
    void LoadReplay();
    RequestCallback AnswerTo(void (RaceLoader::*handler)(int, const QByteArray&));
    void OnLiveRace(int status, const QByteArray& body);
    void OnResult(int status, const QByteArray& body);
    void OnStepFile(bool success, const QByteArray& text);

    void OnGetDataDone(const RaceProcessData& process, const RaceResData& source);
    void Bind(BaseHorseController& horse, RaceHorseData record, const RaceHorseData& listed);
    void AskForDetail(int horseId);
    void Dress(const HorseDetailData& detail);

    bool m_isLoaded = false;
    bool m_hasFailed = false;
    double m_askedAt = 0;                 ///< for the live race, by the device's clock that never jumps
    std::list<LastingReading> m_details;  ///< one for each horse
    int m_firstTries = 0;                 ///< of these, on their way
    QList<HorseDetailData> m_undressed;   ///< whose details have come
};

}  // namespace Trovenna
