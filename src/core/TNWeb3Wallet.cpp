/*
 * Sends requests to the wallet app as links and polls the clipboard for the reply. Init comes
 * first, because Open builds its links from the two texts stored there. Open empties the
 * clipboard, then WaitForAnswer looks at it until the caller's test accepts a text, the request
 * number changes or the deadline set by StopAwaitSoon passes.
 */
#include "core/TNWeb3Wallet.h"

#include <QUrl>

#include "core/GameApp.h"
#include "core/WalletAnswer.h"
#include "engine/data/Json.h"
#include "engine/data/JsonWriter.h"

namespace Trovenna {

namespace {

constexpr double SecondsBetweenLooks = 0.1;
constexpr double LongestWaitForClipboard = 0.3;

QString Escape(const QString& text) {
    return QString::fromLatin1(QUrl::toPercentEncoding(text));
}

}  // namespace

void TNWeb3Wallet::Init(const QString& link, const QString& page) {
    s_link = link;
    s_page = page;
    Wallet = Trovenna::Wallet::METAMASK;
    OpenUrl = false;
}

Async<QStringList> TNWeb3Wallet::Sign(QString message) {
    OpenUrl = true;
    Open("sign", Escape(message));
    const auto isAnswer = [message](const QStringList& answer) {
        return WalletAnswer::IsFailure(answer) || WalletAnswer::IsSignature(answer, message);
    };
    const QStringList answer = co_await WaitForAnswer(isAnswer);
    // Code 401 stands for a wait that ended without an answer. IsFailure looks for 400 and doesn't
    // match it, and IsSignature turns it down for having only two texts.
    if (answer.isEmpty()) co_return QStringList{"401", "Cannot open CryptoWallet app"};
    co_return answer;
}

Async<QStringList> TNWeb3Wallet::SendTransaction(QString action, QString data) {
    GameApp::Instance()->HasTransactionInprogress = true;
    Open(action, data);
    // Splitting an emptied clipboard gives a list with one empty text, not an empty list, so this
    // is what "nothing yet" looks like.
    return WaitForAnswer([](const QStringList& answer) { return answer != QStringList(QString()); });
}

QString TNWeb3Wallet::TransactionData(const QByteArray& answer) {
    return Escape(QString::fromUtf8(Json::Parse(answer)["data"].Write()));
}

void TNWeb3Wallet::Open(const QString& action, const QString& data) {
    Services& device = Device();
    const QString page = s_page + "?action=" + action + "&data=" + data +
                         "&current_time=" + QString::number(device.time->UnixMilliseconds());
    QString link = s_link + page;
    // Data that is already escaped gets escaped once more inside the JSON: %7C becomes %257C.
    if (Wallet == Trovenna::Wallet::TOKEN_POCKET)
        link = "tpdapp://open?params=" + Escape("{\"url\":" + QString::fromUtf8(JsonString(page)) + "}");

    device.phone->SetClipboard({});  // before the link is opened, or a quick answer would be wiped
    device.phone->OpenAddress(link);
}

Async<QStringList> TNWeb3Wallet::WaitForAnswer(std::function<bool(const QStringList&)> isWanted) {
    const int request = ++s_request;
    s_lastLook.reset();
    while (true) {
        co_await Wait::RealSeconds(SecondsBetweenLooks);
        if (request != s_request) co_return QStringList();
        const QStringList answer = WalletAnswer::Read(Device().phone->Clipboard());
        if (isWanted(answer)) co_return answer;
        // Tested after the look, so the clipboard is read once more at the deadline: called at
        // 10.0 s, StopAwaitSoon sets 10.3, and the first look from then on is the last.
        if (s_lastLook && Device().time->SinceStart() >= *s_lastLook) co_return QStringList();
    }
}

void TNWeb3Wallet::StopAwait() {
    ++s_request;
    OpenUrl = false;
}

void TNWeb3Wallet::StopAwaitSoon() {
    s_lastLook = Device().time->SinceStart() + LongestWaitForClipboard;
}

}  // namespace Trovenna
