#pragma once

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <functional>
#include <string>
#include <vector>

/// How a benchmark tells whether a goal is met. bench/run gathers these lines at its end.
///
///     const auto [ours, plain] = bench::Race([&] { ReadRecords(text); }, [&] { ParseOnly(text); });
///     bench::TellTimes("a page into records", ours, "parsing alone", plain, bench::AtMost(2));
namespace bench {

inline void Tell(const std::string& what, const std::string& ours, const std::string& yardstick,
                 const std::string& goal, bool met) {
    std::printf("goal: %s: %s | %s | %s | %s\n", what.c_str(), ours.c_str(), yardstick.c_str(), goal.c_str(),
                met ? "met" : "missed");
    std::fflush(stdout);
}

inline std::string Figure(double number, const std::string& unit) {
    char digits[32];
    std::snprintf(digits, sizeof digits, number < 1000 ? "%.3g" : "%.0f", number);
    return digits + (' ' + unit);
}

inline std::string Duration(double seconds) {
    if (seconds < 1e-6) return Figure(seconds * 1e9, "ns");
    return seconds < 1e-3 ? Figure(seconds * 1e6, "us") : Figure(seconds * 1e3, "ms");
}

/// How our time may compare with the yardstick's.
struct Goal {
    double mostTimes;
    std::string words;
};
inline Goal AtMost(double times) {
    return {times, "at most " + Figure(times, "times as long")};
}
inline Goal Faster(double times) {
    return {1 / times, "at least " + Figure(times, "times as fast")};
}

inline void TellTimes(const std::string& what, double seconds, const std::string& yardstick,
                      double itsSeconds, const Goal& goal) {
    const bool measured = seconds > 0 && itsSeconds > 0;
    Tell(what, Duration(seconds), yardstick + ' ' + Duration(itsSeconds), goal.words,
         measured && seconds <= itsSeconds * goal.mostTimes);
}

/// The seconds that `work` takes, as the mean of so many calls.
double Seconds(auto&& work, int calls = 1) {
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < calls; ++i) work();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() / calls;
}

/// The same, but only the time in which the processor worked for this program: a busy machine adds little to
/// that.
double ProcessorSeconds(auto&& work, int calls = 1) {
    const std::clock_t start = std::clock();
    for (int i = 0; i < calls; ++i) work();
    return double(std::clock() - start) / CLOCKS_PER_SEC / calls;
}

/// The medians of two measurements that take turns, so that a busy machine slows both alike.
inline std::pair<double, double> Medians(const std::function<double()>& ours,
                                         const std::function<double()>& yardstick, int rounds = 21) {
    std::vector<double> first, second;
    for (int round = 0; round < rounds; ++round) {
        first.push_back(ours());
        second.push_back(yardstick());
    }
    std::ranges::sort(first);
    std::ranges::sort(second);
    return {first[rounds / 2], second[rounds / 2]};
}

/// The seconds of one call of each, where nothing has to be prepared or cleared away in between.
std::pair<double, double> Race(auto&& ours, auto&& yardstick) {
    constexpr double RoundSeconds = 0.01;
    const int calls = int(RoundSeconds / Seconds(yardstick, 3)) + 1;
    return Medians([&] { return ProcessorSeconds(ours, calls); },
                   [&] { return ProcessorSeconds(yardstick, calls); });
}

}  // namespace bench
