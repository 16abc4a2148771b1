// Components that do anything at all to the world from inside their hooks. Worth most under the sanitizers.
#include <gtest/gtest.h>

#include <QRandomGenerator>

#include "engine/controls/List.h"
#include "engine/controls/Motion.h"
#include "engine/controls/Rows.h"
#include "engine/time/Async.h"
#include "support/TestGame.h"

using namespace engine;

namespace {

class Imp;

/// The dice, and all imps that there are.
struct Mischief {
    // Imps are made without arguments and find their dice through this. An imp must therefore be
    // made and freed while its Mischief is the current one.
    static inline Mischief* current = nullptr;
    explicit Mischief(quint32 seed) : dice(seed) { current = this; }

    void Do(Imp& self);
    // Needs at least one imp in the list. Callers are imps themselves, which stay listed until
    // they are freed.
    Imp& Any() { return *imps[dice.bounded(int(imps.size()))]; }  ///< also a destroyed one

    QRandomGenerator dice;
    std::vector<Imp*> imps;
    // Moves run hooks, and hooks ask for more moves. This budget is what ends the recursion.
    int movesLeft = 0;
};

// Checks the order of its own hooks as a small state machine and makes mischief in each of them.
// It is a cell too, so its rows and list can hold further imps that act while being made or
// filled.
class Imp : public Cell<int> {
public:
    Imp() { Mischief::current->imps.push_back(this); }
    // An imp may go without any hook if it was never created; otherwise it must have been
    // disabled, if running, and destroyed. Coroutine locals refer to the imp, so none may be left.
    ~Imp() override {
        EXPECT_TRUE(m_state == New || m_state == Gone) << "freed without its last hooks";
        EXPECT_EQ(m_locals, 0) << "freed before the locals of its coroutines";
        std::erase(Mischief::current->imps, this);
    }

    void OnCreated() override { Pass(New, Resting); }
    void OnEnabled() override { Pass(Resting, Running); }
    void OnStarted() override { Pass(Running, Running); }
    void OnUpdate() override { Pass(Running, Running); }
    void OnDisabled() override { Pass(Running, Resting); }
    void OnDestroyed() override { Pass(Resting, Gone); }
    static bool IsSame(int before, int now) { return before == now; }
    void UpdateContent(const std::shared_ptr<int>&) override { Act(); }

    bool IsRunning() const { return m_state == Running; }
    void Act() { Mischief::current->Do(*this); }

    // Acts at two different points of a frame, then waits for a method of an arbitrary imp, which
    // may be destroyed before it completes.
    Routine Linger() {
        const Local local(*this);
        co_await Wait::Frame();
        Act();
        co_await Wait::FrameEnd();
        Act();
        co_await Mischief::current->Any().Later();
    }
    Async<int> Later() {
        const Local local(*this);
        co_await Wait::Seconds(0.05);
        Act();
        co_return 0;
    }

    Rows<Imp> rows{this, "rows"};
    List<Imp> list{this, "list"};
    Tween tween;

private:
    enum State { New, Resting, Running, Gone };
    // Lives in the frame of a coroutine, so the count falls both when the coroutine finishes and
    // when it is cut off at a wait.
    struct Local {
        explicit Local(Imp& imp) : imp(imp) { ++imp.m_locals; }
        ~Local() { --imp.m_locals; }
        Imp& imp;
    };

    // The new state is set before acting, because the act may set off further hooks of this same
    // imp, which must find it.
    void Pass(State from, State to) {
        EXPECT_EQ(std::exchange(m_state, to), from);
        Act();
    }

    State m_state = New;
    int m_locals = 0;
};

Scenes& AllScenes() {
    return World::Current().scenes;
}

void Mischief::Do(Imp& self) {
    // Two out of three calls do nothing. The budget is lowered before the move, so that nested
    // calls already see it reduced.
    if (movesLeft == 0 || dice.bounded(3) != 0) return;
    --movesLeft;
    Imp& imp = dice.bounded(2) ? self : Any();
    Object& object = imp.Owner();
    const QString scene = dice.bounded(2) ? "A" : "B";
    // Building the table runs none of the moves; the last line picks one. With all choices drawn
    // from seeded dice, a failing seed can be played again.
    const std::function<void()> moves[] = {
        [&] { AllScenes().Active().Add("root").Add<Imp>(); },
        [&] { object.AddChild("child").Add<Imp>(); },
        [&] { object.AddChild("built", [&](Object& child) { child.Add<Imp>().Act(); }); },
        [&] { object.Add<Imp>(); },
        [&] { object.Destroy(); },
        [&] { object.DestroyChildren(); },
        [&] { object.SetActive(false); },
        [&] { object.SetActive(true); },
        [&] { imp.SetEnabled(!imp.IsEnabled()); },
        [&] { object.SetParent(&Any().Owner()); },
        [&] { object.SetParent(nullptr); },
        [&] { object.SetSiblingIndex(dice.bounded(4)); },
        [&] { object.KeepAcrossScenes(); },
        [&] { imp.rows.Add(); },
        [&] { imp.rows.Clear(); },
        [&] { imp.list.UpdateItems(List<Imp>::Items(dice.bounded(4))); },
        [&] { Any().StartRoutine(imp.Linger()); },
        [&] { imp.After(0.03, [&imp] { imp.Act(); }); },
        [&] {
            // The tween belongs to self, while the object it fades may be another imp's and vanish
            // on its own. Another move can complete it early.
            self.tween =
                Motion::Fade(object.GetPlacement(), 0, 0.05).For(&self).OnComplete([&self] { self.Act(); });
        },
        [&] { imp.tween.Complete(); },
        [&] { AllScenes().Load(scene, dice.bounded(2) ? LoadMode::Single : LoadMode::Additive); },
        [&] { AllScenes().Unload(scene); },
    };
    moves[dice.bounded(int(std::size(moves)))]();
}

TEST(RandomRun, HooksStayInOrderWhateverTheyDo) {
    // Ends at the first seed that fails, and the trace names it.
    for (quint32 seed = 1; seed <= 60 && !HasFailure(); ++seed) {
        SCOPED_TRACE(seed);
        Mischief mischief(seed);
        {
            // The inner block frees the world while mischief still exists, so that the last hooks
            // can act and the check below finds no imp left.
            TestGame game;
            for (const char* name : {"A", "B"})
                AllScenes().Define(name, [](Scene& scene) {
                    for (int i = 0; i < 4; ++i) scene.Add("root").Add<Imp>().rows.Add();
                });
            for (int frame = 0; frame < 60; ++frame) {
                mischief.movesLeft = 30;
                // Adds an imp per frame, so the run goes on even if everything before was
                // destroyed.
                game.Add<Imp>();
                game.Frame();
                // Between frames no hook may be outstanding: whoever counts as active has been
                // enabled, and nobody else is running.
                for (const Imp* imp : mischief.imps) ASSERT_EQ(imp->IsRunning(), imp->IsActive());
            }
            mischief.movesLeft = 30;  // for the end of the world
        }
        EXPECT_TRUE(mischief.imps.empty());
    }
}

}  // namespace
