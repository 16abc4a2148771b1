/*
 * Writes a career's counts and rates into controls it only refers to, which must therefore outlive
 * it.
 */
#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "kit/Texts.h"

namespace Trovenna {

/// The controls in which a guild, a member or a horse shows how it has raced.
struct GuildCareerFigures {
    struct Rate {
        engine::Text& label;
        engine::Image& bar;

        void Show(int count, int total) const {
            label.SetText(Texts::Percent(count, total));
            // The cast prevents integer division: 3 of 12 fills 0.25 rather than 0. Without races
            // the bar is empty, and nothing is divided by zero.
            bar.SetFill(total > 0 ? double(count) / total : 0);
        }
    };

    engine::Text &races, &firsts, &seconds, &thirds;
    Rate won, placed;

    void Show(const Career& career) const {
        const int total = career.total_number_of_races;
        races.SetText(QString::number(total));
        firsts.SetText(QString::number(career.first_count));
        seconds.SetText(QString::number(career.second_count));
        thirds.SetText(QString::number(career.third_count));
        won.Show(career.first_count, total);
        // With 2 firsts, 1 second and 1 third in 10 races, this shows 4 of 10.
        placed.Show(career.first_count + career.second_count + career.third_count, total);
    }
};

}  // namespace Trovenna
