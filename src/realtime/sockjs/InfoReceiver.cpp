#include "realtime/sockjs/InfoReceiver.h"

#include "engine/data/DescribeRecords.h"
#include "engine/data/Record.h"
#include "realtime/sockjs/Transport.h"

DESCRIBE_RECORDS(Trovenna::InfoDto)

namespace Trovenna {

InfoReceiver::InfoReceiver(const QUrl& baseUrl, Finished finished)
    : m_finished(std::move(finished)), m_begin(Device().time->SinceStart()) {
    QUrl address = UriExtensions::AddPath(baseUrl, "info");
    address.setQuery("t=" + QString::number(Device().time->UnixMilliseconds()));

    HttpRequest request;
    request.address = address.toString(QUrl::FullyEncoded);
    m_call = Device().http->Send(request, [this](const HttpAnswer& answer) {
        InfoDto info;
        const bool isSound = answer.outcome == HttpAnswer::Success && TryReadRecord(answer.body, info);
        Finish(isSound ? std::optional(info) : std::nullopt);
    });
    m_limit.SetLimit(Limit, [this] { Finish({}); });
}

InfoReceiver::~InfoReceiver() {
    m_call->Cancel();
}

void InfoReceiver::Finish(const std::optional<InfoDto>& info) {
    m_limit.Clear();
    m_call->Cancel();
    const double seconds = Device().time->SinceStart() - m_begin;
    // Whoever is told may let go of this.
    std::exchange(m_finished, nullptr)(info, qint64(seconds * 1000));
}

}  // namespace Trovenna
