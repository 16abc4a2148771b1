#include "kit/deeds/Truth.h"

namespace Trovenna {

Truth Truth::OnlyNews(const std::function<void()>& changed) const {
    struct Latest {
        int code = 0;
        QByteArray body;
        Sequel sequel;
    };
    Truth news = *this;
    for (Question& question : news.m_questions)
        question.take = [take = question.take, changed, latest = std::make_shared<Latest>()](
                            int code, const QByteArray& body) -> Sequel {
            if (latest->sequel && latest->code == code && latest->body == body) return latest->sequel;
            const Sequel sequel = take(code, body);
            if (!sequel) return {};
            changed();
            *latest = {code, body, std::make_shared<Truth>(sequel->OnlyNews(changed))};
            return latest->sequel;
        };
    return news;
}

}  // namespace Trovenna
