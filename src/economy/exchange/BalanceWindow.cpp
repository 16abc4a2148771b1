/*
 * Shows three balances and starts the exchanges between them. Opening the window draws the amounts
 * that GameApp already holds and then asks for fresh ones; two signals redraw the texts. A tap on
 * a direction opens the exchange popup at once, unless it is a claim into SEKO. A claim first asks
 * the server about an advert, and if one is needed, a question and the advert popup come before
 * the exchange.
 */
#include "economy/exchange/BalanceWindow.h"

#include "api/LumacastApiHelper.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/data/Decimal.h"
#include "engine/data/Json.h"
#include "kit/Navigation.h"
#include "routes/BalanceSignals.h"
#include "routes/MessagingRoutes.h"
#include "ui/ScreenIds.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

namespace {

void OpenExchange(BalanceType type) {
    OpenPopup(ScreenIds::ExchangePopup, std::make_shared<ExchangeProperties>(type));
}

/// Any doubt about the answer asks for an advert.
bool IsAdRequired(int code, const QByteArray& body) {
    const Json answer = Json::Parse(body);
    // Skipping the advert takes a code of 200, an object under "data" and a claim_ad_required that
    // reads as false.
    return code != 200 || !answer["data"].IsObject() || answer["data"]["claim_ad_required"].ToBool();
}

/// In decimals: sums of doubles leave a tail.
QString PlainBalance(const QString& currency) {
    return Decimal::FromDouble(GameApp::Instance()->GetResourcesAmount(currency)).Trimmed().ToText();
}

}  // namespace

void BalanceWindow::AddListeners() {
    btnBack.clicked.AddListener(this, ReturnHome);
    // A button's place in btnDirections is its BalanceType: the third button has index 2 and gives
    // BalanceType(2). Reordering the array without the enum would make buttons open the wrong
    // exchange.
    for (Button& button : btnDirections)
        button.clicked.AddListener(this,
                                   [this, type = BalanceType(&button - btnDirections)] { OnClick(type); });
    Signals::Get<OnSetInteractable>().AddListener(this, &BalanceWindow::SetInteractable);
    Signals::Get<UpdateInGameTokenUISignal>().AddListener(this, &BalanceWindow::UpdateInGameTokenUI);
    Signals::Get<UpdateUserTokenUISignal>().AddListener(this, &BalanceWindow::UpdateUserTokenUI);
}

void BalanceWindow::OnPropertiesSet() {
    UpdateInGameTokenUI();
    UpdateUserTokenUI();
    GameApp::Instance()->GetUserToken();
    GameApp::Instance()->LoadUserResource(true);
}

void BalanceWindow::UpdateInGameTokenUI() {
    txtOrva.SetText(PlainBalance("ORVA_NEW"));
    txtTalin.SetText(PlainBalance("TALIN_NEW"));
}

void BalanceWindow::UpdateUserTokenUI() {
    txtSeko.SetText(StringUtils::GetNumberFormat(GameApp::Instance()->GetTokenAmount("SEKO")));
}

/// The end of a transaction frees every button, also when the player has left or chosen another meanwhile.
void BalanceWindow::SetInteractable(bool interactable) {
    // Disabling is narrower than enabling: it touches just the direction chosen last, and only
    // while the window is active.
    if (interactable)
        for (Button& button : btnDirections) button.SetInteractable(true);
    else if (IsActive())
        btnDirections[int(_balanceType)].SetInteractable(false);
}

void BalanceWindow::OnClick(BalanceType type) {
    // Set before either path, because SetInteractable uses it to find the button to disable.
    _balanceType = type;
    const bool isClaim = type == BalanceType::TALIN_TO_SEKO || type == BalanceType::ORVA_TO_SEKO;
    if (isClaim)
        CheckClaimAdRequired(type);
    else
        OpenExchange(type);
}

void BalanceWindow::CheckClaimAdRequired(BalanceType type) {
    const auto proceed = [this, type](bool, int code, const QByteArray& body) {
        // The answer may come after the window has closed, and then nothing may open.
        if (!IsOpen()) return;
        if (IsAdRequired(code, body))
            ShowAdConfirmPopup(type);
        else
            OpenExchange(type);
    };
    RequestCallback callback(this, proceed);
    // This end has its own handler beside the answer, and it leads to the advert as other doubts
    // do.
    callback.WhenEnded([this, type](RequestEnd end) {
        if (end == RequestEnd::Unnoticed && IsOpen()) ShowAdConfirmPopup(type);
    });
    LumacastApiHelper::GetTrackView(callback.Holding(ShowBusyPopup()));
}

void BalanceWindow::ShowAdConfirmPopup(BalanceType type) {
    auto question = std::make_shared<MessegerPopupProperties>();
    question->Title = "Watch an Ad to Continue";
    question->Message = "Please watch a short advertisement to proceed with this action.";
    question->OKText = "Watch Now";
    question->ShowOption = true;
    question->CustomButtonWidth = 350;
    question->OnClickOK = {this, [this, type] { OpenAdPopup(type); }};
    OpenPopup(ScreenIds::MessegerPopup2, question);
}

void BalanceWindow::OpenAdPopup(BalanceType type) {
    auto advert = std::make_shared<LumacastAdPopupProperties>();
    advert->Type = "required";
    advert->ShowCloseBtn = true;
    advert->Title = "Watch an Advertisement to Continue";
    advert->OnAdCompleted = {this, [type](bool) { OpenExchange(type); }};
    OpenPopup(ScreenIds::LumacastAdPopup, advert);
}

}  // namespace Trovenna
