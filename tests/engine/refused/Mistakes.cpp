// Mistakes with lifetimes that the compiler must refuse. Each is built alone, by its name.
#include "engine/time/Async.h"

using namespace engine;

#if defined(CapturingRoutineLambda)
void Start(Component& screen, int& count) {
    screen.StartRoutine([&]() -> Routine {
        co_await Wait::Frame();
        ++count;
    }());
}
#elif defined(AsyncWithReference)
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
#elif defined(CallbackWithoutOwner)
Callback<> Count(int& count) {
    return [&] { ++count; };
}
#endif
