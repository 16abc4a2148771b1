// A broadcast runs for days, so it must give back all that a race has taken. Twenty races from the real
// server, in a window, on a clock that runs as fast as it can; the server's own memory is counted too.
#include <malloc.h>

#include <QGuiApplication>
#include <QQuickWindow>

#include "Goal.h"
#include "app/GameScenes.h"
#include "engine/view/QuickViewHost.h"
#include "journeys/ServedGame.h"
#include "race/broadcast/BroadcastAccount.h"
#include "race/ui/result/WinnerPanel.h"
#include "support/Player.h"

using namespace Trovenna;

namespace {

constexpr int Races = 20;
constexpr int Window = 5;  // races; the courses differ in size, so one race says nothing about the next
constexpr int WarmUp = 3;  // races before the first window

double MegabytesInUse() {
    const auto heap = mallinfo2();
    return double(heap.uordblks + heap.hblkhd) / 1e6;
}

struct Station : ServedGame, Player {
    Station() {
        window.resize(320, 180);
        views.Root()->setParentItem(window.contentItem());
        views.FitInto(window.size());
        window.show();

        DefineScenes(game.world.scenes);
        BroadcastAccount{server::SampleData::BroadcastEmail, server::SampleData::Password}.Store(
            *game.secrets);
        game.files->configuration["api_key.txt"] = ApiKey;
        game.time->unixAtStart = clock.Now();
        game.world.scenes.Load("LoginStreaming");
    }
    ~Station() override { views.Close(); }

    void TestBody() override {}
    bool ShowRace() {
        const bool wasWon = PlayUntil([] { return World::Current().FindActive<WinnerPanel>(); }, 900, 0.5);
        game.log.clear();
        return wasWon && PlayUntil([] { return Scene() == "LoadingStreaming"; }, 30, 0.5);
    }

    QuickViewHost views{game.world};
    QQuickWindow window;
};

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    Station station;
    std::vector<double> megabytes;
    while (megabytes.size() < Races && station.ShowRace()) {
        megabytes.push_back(MegabytesInUse());
        std::printf("after race %zu: %.1f MB\n", megabytes.size(), megabytes.back());
        std::fflush(stdout);
    }
    if (megabytes.size() < Races) return 1;

    const auto most = [&](int first) {
        const auto begin = megabytes.begin() + first;
        return *std::max_element(begin, begin + Window);
    };
    const double early = most(WarmUp), late = most(Races - Window);
    bench::Tell("most memory in the last 5 of 20 races of a broadcast on its own screen",
                bench::Figure(late, "MB"), "in the 4th to the 8th " + bench::Figure(early, "MB"),
                "at most 5 % more", late <= early * 1.05);
}
