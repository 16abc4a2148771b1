/*
 * Wraps the questions of a truth so that `changed` runs only for an accepted answer whose code or
 * body differs from the last one, clocks aside.
 */
#include "kit/deeds/Truth.h"

#include <QRegularExpression>

namespace Trovenna {

namespace {

/// Time passes in some answers while nothing happens.
QString WithoutClocks(const QByteArray& body) {
    // {"count_down":15,"id":3} becomes {,"id":3}, which is no longer JSON and serves only for
    // comparison.
    static const QRegularExpression clock(
        R"("(count_down|count_down_cancel|current_time|remaining_time_to_next_energy)\W+\d+)");
    return QString::fromUtf8(body).remove(clock);
}

}  // namespace

Truth Truth::OnlyNews(const std::function<void()>& changed) const {
    struct Latest {
        int code = 0;
        QString body;
        Sequel sequel;
    };
    Truth truth = *this;
    // Copies of a question share one Latest, so what was heard last outlives the single Inquiry.
    for (Question& question : truth.m_questions)
        question.take = [take = question.take, changed, latest = std::make_shared<Latest>()](
                            int code, const QByteArray& body) -> Sequel {
            const QString news = WithoutClocks(body);
            // Returns the same sequel as before, so that its questions also remember their last
            // answers.
            if (latest->sequel && latest->code == code && latest->body == news) return latest->sequel;
            const Sequel sequel = take(code, body);
            if (!sequel) return {};
            changed();
            *latest = {code, news, std::make_shared<Truth>(sequel->OnlyNews(changed))};
            return latest->sequel;
        };
    return truth;
}

}  // namespace Trovenna
