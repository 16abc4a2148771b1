#pragma once

#include <limits>

#include "engine/Signals.h"
#include "engine/stage/Transform.h"
#include "race/horse/BaseHorseFXController.h"
#include "race/horse/HorseData.h"
#include "race/playback/RaceData.h"

namespace Trovenna {

class HorseDresser;
class HorseFigure;
struct HorseDetailData;

/// One horse in 3D: how it stands, runs and finishes. It only ever moves forward along z. Its look is the
/// work of its HorseDresser, its effects that of its BaseHorseFXController. It needs no race, only a Stage3D
/// above it to be seen.
class BaseHorseController : public Component {
public:
    static constexpr char IDLE[] = "idle";
    static constexpr char SPEED[] = "speed";
    static constexpr char WIN[] = "win";

    /// Makes a horse at the origin of `parent`. It isn't seen until it is dressed.
    static BaseHorseController& AddTo(Object& parent);
    explicit BaseHorseController(Object& object);  ///< builds the rest of the horse on it

    std::shared_ptr<HorseData> Data;
    qint64 RaceTime = std::numeric_limits<qint64>::max();  ///< ms, once it has finished
    bool AutoPlay = false;                                 ///< it goes on at RunSpeed between the steps
    float RunSpeed = 10;                                   ///< m/s
    std::optional<HorseStep> StepData;                     ///< the one that it will run next
    Signal<> finished;

    void Init(int index, std::shared_ptr<HorseData> data);
    bool IsAvailable() const { return Data && Data->IsAvailable(); }
    bool IsFinish() const;
    bool IsOwn() const { return m_isOwn; }     ///< the player's, once it is dressed
    float Speed() const { return fakeSpeed; }  ///< of the step played last

    // Its place.
    Transform& transform;
    QVector3D Position() const { return transform.place.GetPosition(); }
    void SetPosition(QVector3D position) { transform.place.SetPosition(position); }
    void PlaceInLane();  ///< at the start, in the lane of its gate
    static float LaneOf(int gate) { return float(gate - 1) - 5.933f - 0.1f; }

    // The race. A glide may begin with some of its time `elapsed`.
    void PlayRun();                    ///< gallops as soon as a step takes it off the start line
    void RunOnItsOwn(float finishAt);  ///< without steps: at RunSpeed, to finish at that z
    void ManualMove(const HorseRaceStep& step, double seconds, double elapsed = 0);
    void ManualMove(float x, float y, float z, double seconds);
    void StopAll();
    void ForceStop();  ///< for good

    // Its movements.
    void PlayShow(bool randomSpeed);
    void Idle(bool randomSpeed, double delay);
    void Walk();
    void Run();
    void Win();
    void SetAnimSpeed(double rate);

    // Its look.
    void LoadData(const HorseDetailData& detail, bool allowShowArrow);
    void ShowDefaultLook();                      ///< for a horse whose detail doesn't come
    void LoadMaterial(bool useMaterial);         ///< false makes it a black silhouette
    const HorseDetailData* HorseDetail() const;  ///< none until it is dressed from one
    Object& HorseView() const;
    HorseFigure& figure;
    Object& objectArrow;  ///< over the player's own horse
    void AllowArrow(bool allowed);
    /// `share` of it is left in sight by rivals: else the arrow would seem to be theirs. A silhouette keeps
    /// it, at half its size.
    void MarkIfSeen(float share);
    HorseDresser& dresser;

    // Its effects.
    BaseHorseFXController& fxController;
    void SwitchLevelVFX(VFXLevel level);
    void ActiveDustRun(bool on) { fxController.ActiveDustRun(on); }
    void ActiveFinishBuff(bool on) { fxController.ActiveFinishSpeed(on); }
    void ActiveMaxSpeedBuff(bool on) { fxController.ActiveMaxSpeed(on); }
    bool IsActiveMaxSpeedBuff() const { return fxController.IsMaxSpeed(); }
    Ref<Object> fxTest;  ///< hidden at the finish

    void OnCreated() override;
    void OnUpdate() override;
    void OnDisabled() override { m_glide.reset(); }

private:
    struct Glide {
        QVector3D from, to;
        double seconds, elapsed = 0;
    };
    struct OwnRun {
        float finishAt;
        double seconds = 0;
    };

    void SetRateFor(const HorseStep& step);
    void GlideOn(double seconds);
    void Advance(double metres);
    void RunOwnRace(double seconds);
    void Finish(qint64 raceTime);
    void StopMoves();
    void WearGate();
    Routine DoRun();
    Routine DoShow(bool randomSpeed);
    Routine DoIdle(bool randomSpeed, double delay);

    std::optional<Glide> m_glide;
    std::optional<OwnRun> m_ownRun;
    float fakeSpeed = 0;
    bool canRun = false;  ///< it has left the start line
    bool _isFirstStart = false;
    bool _isPerformedRunningAnimation = false;
    bool _isEnd = false;
    bool m_isHalted = false;
    bool m_isOwn = false;  ///< the player's
    bool m_mayHaveArrow = true;
    bool m_isHidden = false;  ///< by rivals
};

}  // namespace Trovenna
