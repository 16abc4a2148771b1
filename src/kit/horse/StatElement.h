/*
 * Shows a horse's stats as pairs of type and rank. The names of the child controls double as the
 * keys by which ranks are looked up in the horse's list, so renaming a child changes which stat it
 * shows.
 */
#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// One stat of a horse and its rank.
class StatElement : public Control {
public:
    using Control::Control;

    Text txtType{this, "txtType"};
    Text txtRank{this, "txtRank"};

    void Init(const QString& statType, const QString& rank) {
        txtType.SetText(statType);
        txtRank.SetText(rank);
    }
};

/// All six of them.
class DictionaryStatElement : public Control {
public:
    using Control::Control;

    StatElement stats[6]{{this, "SPEED"},  {this, "STAMINA"}, {this, "IQ"},
                         {this, "SPIRIT"}, {this, "MUSCLE"},  {this, "AGILITY"}};

    void Init(const QList<HorseStats>& horseStats) {
        for (StatElement& element : stats) {
            // Only the part after the last dot is the key: a name ending in ".SPEED" gives
            // "SPEED", and one without a dot is taken whole.
            const QString type = element.Name().section(u'.', -1);
            const auto stat = std::ranges::find(horseStats, type, &HorseStats::stats_type);
            // A stat that the list lacks keeps its caption and gets an empty rank. Of duplicates
            // the first one counts.
            element.Init(type, stat == horseStats.end() ? QString() : stat->stat_rank);
        }
    }
};

}  // namespace Trovenna
