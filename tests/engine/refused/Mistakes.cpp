// Mistakes that the compiler must refuse. Each is built alone, by its name.
#include "engine/controls/List.h"
#include "engine/time/Async.h"

using namespace engine;

#if defined(CapturingRoutineLambda)
// The captures live in the lambda, a temporary that is gone after this statement, while the
// routine goes on after its wait.
void Start(Component& screen, int& count) {
    screen.StartRoutine([&]() -> Routine {
        co_await Wait::Frame();
        ++count;
    }());
}
#elif defined(AsyncWithReference)
// The coroutine would keep only the reference, and the text may be gone when it resumes.
Async<int> Length(const QString& text) {
    co_await Wait::Frame();
    co_return text.size();
}
#elif defined(AsyncOfUnwatchedObject)
struct Counter {
    Async<int> Next() {
        co_await Wait::Frame();
        co_return ++count;
    }
    int count = 0;
};
#elif defined(CellWithoutIsSame)
struct Lap {
    int number = 0;
};
struct Row : Cell<Lap> {
    void UpdateContent(const std::shared_ptr<Lap>&) override {}
};
// Instantiates the whole list, so that its demands on the cell are checked without any use.
template class engine::List<Row>;
#elif defined(CallbackWithoutOwner)
Callback<> Count(int& count) {
    return [&] { ++count; };
}
#endif
