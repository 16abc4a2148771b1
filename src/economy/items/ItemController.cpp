/*
 * Reads boosters, weapons and tickets for the item popups and carries out changes to a horse's
 * dopings, energy and outfit. Readings go to MainMenuApiHelper with a callback. Changes become the
 * steps of an Action: m_boosting runs dopings and energy, m_dressing the outfit. A booster change
 * that succeeds closes the popups, shows a message and has the horse reloaded; one in doubt is
 * announced by OnBoostersInDoubt. Paid recovery needs prices, so GetMasterData must have been
 * answered before it can be offered.
 */
#include "economy/items/ItemController.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "economy/EconomyMessages.h"
#include "kit/Texts.h"
#include "kit/deeds/Truths.h"
#include "routes/ProfileRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

constexpr auto RecoveryTitle = "Energy Recover";

/// Who isn't sure of one level may still fill the horse up.
QString NameOf(RecoverType type) {
    // This names the deed both in MayBegin and in BoosterSteps. The two must agree, or the check
    // before the question would be about another deed than the one sent.
    return type == RecoverType::FULL ? "full energy" : "energy";
}

ParameterTable WithPosition(ParameterTable parameters, const DopingAPIProperty& slot) {
    // A position of 0 or less is left out of the request altogether. The table was passed by
    // value, so the caller's copy stays as it was.
    if (slot.Position > 0) parameters["position"] = slot.Position;
    return parameters;
}

}  // namespace

void ItemController::OnCreated() {
    Signals::Get<OnDopingSlotTapped>().AddListener(this, &ItemController::OnSlotTapped);
}

/// Popups outlive scenes, and these can do nothing without a controller. The lowest goes first, so that none
/// comes to the front again.
void ItemController::OnDestroyed() {
    for (const QString& id : QStringList{ScreenIds::EnergyRecoverPopup, ScreenIds::WeaponSelectPopup,
                                         ScreenIds::DopingSelectItemPopup,
                                         ScreenIds::DopingItemInformationPopup, ScreenIds::DopingUseItemPopup,
                                         ScreenIds::ShopItemInformationPopup, ScreenIds::ShopBuyItemPopup})
        ClosePopup(id);
}

// Reading

void ItemController::GetBoost(BoostType type, int page, const CallbackFor<BoostResponse>& callback) {
    MainMenuApiHelper::GetBoost({{"boostType", type}, {"page", page}, {"limit", BoostersOnPage}}, callback);
}

void ItemController::GetDoping(const DopingAPIProperty& slot, bool isChange, int page,
                               const CallbackFor<BoostResponse>& callback) {
    const ParameterTable query{
        {"dopingType", slot.SlotType}, {"horseId", slot.HorseId}, {"page", page}, {"limit", BoostersOnPage}};
    // Both requests take the same query; they differ in whether the slot is being filled or its
    // booster replaced.
    const auto ask = isChange ? MainMenuApiHelper::GetDopingForChanging : MainMenuApiHelper::GetDoping;
    ask(WithPosition(query, slot), callback);
}

void ItemController::GetWeapon(const ParameterTable& query, const CallbackFor<WeaponResponse>& callback) {
    MainMenuApiHelper::GetWeapon(query, callback);
}

void ItemController::GetWeaponByHorse(int horseId, const ParameterTable& query,
                                      const CallbackFor<WeaponResponse>& callback) {
    // Wraps the caller's callback. The caller gets the answer first, whatever its code, and a 200
    // is then also sent round as a page of items.
    RequestCallback passOn(this, [callback](bool, int code, const QByteArray& body) {
        callback.Answer(code, body);
        if (code == 200)
            Signals::Get<ReloadHorseItemSignal>().Dispatch(ReadRecord<WeaponResponse>(body).data);
    });
    passOn.WhenEnded([callback](RequestEnd end) {
        // An answer has already reached the caller through Answer. The other ends must be passed
        // on, or the caller would never learn that its request is over.
        if (end != RequestEnd::Answered) callback.End(end);
    });
    MainMenuApiHelper::GetWeaponByHorse(horseId, query, passOn);
}

void ItemController::GetTickets(const ParameterTable& query,
                                const CallbackFor<TicketRecordResponse>& callback) {
    // An empty query stands for the first page of ten.
    MainMenuApiHelper::GetTickets(query.IsEmpty() ? ParameterTable{{"limit", 10}, {"page", 1}} : query,
                                  callback);
}

void ItemController::GetDetailTicket(int ticketId, const Callback<const TicketRecord&>& got) {
    MainMenuApiHelper::GetDetailTickets(ticketId, Reading(this, Reading::Here).Into(Reading::Quiet, got));
}

void ItemController::GetAmountBoost(int boostId, const Callback<int>& got, const Callback<>& failed) {
    const auto count = [=](bool, int code, const QByteArray& body) {
        bool isNumber = false;
        // The body has to be a bare number: "12" with a line break after it gives 12. An empty
        // body or a JSON object isn't a number and counts as failed, even with code 200.
        const int held = body.trimmed().toInt(&isNumber);
        if (code == 200 && isNumber)
            got(held);
        else
            failed();
    };
    RequestCallback answer(this, count);
    MainMenuApiHelper::GetAmountBoost(boostId, answer.WhenEnded([failed](RequestEnd end) {
        // When there was an answer, count has already called got or failed, so calling failed here
        // as well would report twice.
        if (end != RequestEnd::Answered) failed();
    }));
}

// Dopings

void ItemController::OnSlotTapped(const DopingSlot& slot) {
    DopingAPIProperty doping{.HorseId = slot.horseId, .Position = slot.position, .SlotType = slot.type};
    // A free slot goes straight to the list of dopings. A filled one first shows what it holds.
    if (!slot.equipped) return GetDoping(doping, false);
    doping.Record = {slot.equipped->amount, slot.equipped->boost, slot.equipped->id};
    // Kept beside Record because a change needs two ids: ChangeBoost takes EquippedId for the
    // booster to replace and Record.id for the new one.
    doping.EquippedId = slot.equipped->id;
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->Data = doping;
    // IsChangeFromOrigin brings up the change and remove buttons, while IsChangeItem is handed on
    // to the amount popup.
    details->IsChangeItem = details->IsChangeFromOrigin = true;
    OpenPopup(ScreenIds::DopingItemInformationPopup, details);
}

void ItemController::GetDoping(const DopingAPIProperty& slot, bool isChange) {
    // Captures the slot by value, since the caller's reference may be gone when the page arrives.
    const auto offer = [=](const BoostRes& page) {
        auto choice = std::make_shared<DopingSelectItemProperties>();
        choice->BoostResponse = page;
        choice->SlotType = slot.SlotType;
        choice->HorseId = slot.HorseId;
        choice->Position = slot.Position;
        choice->EquippedId = slot.EquippedId;
        choice->IsChangeItem = isChange;
        OpenPopup(ScreenIds::DopingSelectItemPopup, choice);
    };
    GetDoping(slot, isChange, 1, m_choice.Into(Reading::Quiet, offer).Holding(ShowBusyPopup()));
}

void ItemController::UseBoost(const DopingAPIProperty& doping, int amount, const Callback<>& done) {
    const ParameterTable body = WithPosition(
        {{"amount", amount}, {"boost_type", BoostType::DOPING}, {"slot_type", doping.SlotType}}, doping);
    // The ids and the body are copied into the request here, so it can be sent later with nothing
    // but the callback that the Action supplies.
    const auto send = std::bind_front(MainMenuApiHelper::UseBoost, doping.Record.id, doping.HorseId, body);
    ChangeDoping(doping.HorseId, send, "Use doping successfully!", done);
}

void ItemController::ChangeBoost(int equippedId, const DopingAPIProperty& doping, int amount,
                                 const Callback<>& done) {
    // The new booster travels in the body, while the one it replaces is an argument of the
    // request. Swapping the two would still compile, as both are ints.
    const ParameterTable body = WithPosition(
        {{"amount", amount}, {"new_boost_id", doping.Record.id}, {"slot_type", doping.SlotType}}, doping);
    const auto send = std::bind_front(MainMenuApiHelper::ChangeBoost, equippedId, doping.HorseId, body);
    ChangeDoping(doping.HorseId, send, "Change doping successfully!", done);
}

void ItemController::RemoveBoost(int equippedId, int horseId, const Callback<>& done) {
    const auto send = std::bind_front(MainMenuApiHelper::RemoveBoost, equippedId, horseId);
    ChangeDoping(horseId, send, "Remove doping successfully!", done);
}

void ItemController::ChangeDoping(int horseId, Request send, const QString& success, const Callback<>& done) {
    // Using, changing and removing a doping share one deed name for each horse, so to m_boosting
    // they are the same deed.
    Action::Steps steps = BoosterSteps("doping", horseId, std::move(send), success, done);
    // Once: when more is known, they may be choosing again.
    steps.known = [horseId, hasTold = std::make_shared<bool>()] {
        // std::exchange returns the old value: false at the first call, which sends the signal,
        // and true afterwards, which sends nothing. The flag is behind a shared pointer so that
        // copies of this function share it.
        if (!std::exchange(*hasTold, true))
            Signals::Get<OnBoostersInDoubt>().Dispatch(horseId, BoostType::DOPING, true);
    };
    m_boosting.Run(steps);
}

Action::Steps ItemController::BoosterSteps(const QString& deed, int horseId, Request send,
                                           const QString& success, const Callback<>& done) {
    // The steps common to dopings and energy. Callers add what should happen in doubt, and whether
    // the deed costs something each time.
    return {.deed = {deed, horseId, Truths::OfHorse(horseId)},
            .send = std::move(send),
            .done =
                [=](const QByteArray&) {
                    // Before done, so that a popup opened by the caller's callback isn't closed
                    // again at once.
                    CloseAndReloadHorseProfile(success);
                    done();
                },
            .refused = [](const QByteArray& body) { ShowSecondMessage({}, ServerMessage(body)); }};
}

void ItemController::CloseAndReloadHorseProfile(const QString& message) {
    CloseAllAndShowMessage(message);
    Signals::Get<ReloadCurrentHorseSignal>().Dispatch();
}

// Energy

void ItemController::GetMasterData() {
    // Until an answer has been kept here, GetEnergyMasterData has no offers to give.
    const auto keep = [this](const ItemMasterDataRecord& data) { _energyMasterDatas = data.energy_items; };
    MainMenuApiHelper::GetItemMasterData(Read(this, Reading::Silent, keep));
}

std::optional<ItemEnergyMasterData> ItemController::GetEnergyMasterData(RecoverType type) const {
    if (!_energyMasterDatas) return {};
    const auto& offer = type == RecoverType::FULL ? _energyMasterDatas->FULL : _energyMasterDatas->NOT_FULL;
    // An offer without a currency counts as no offer. EnergyRecoverPopup then shows no price and
    // OfferPaidRecovery refuses to go on.
    return offer.boost.currency.isEmpty() ? std::nullopt : std::optional(offer);
}

void ItemController::RecoverEnergy(int horseId, RecoverType type, bool payWithCurrency,
                                   const Callback<>& done) {
    // Tested before any question is put, so the player isn't asked to confirm something that can't
    // begin now.
    if (!m_boosting.MayBegin({NameOf(type), horseId})) return;
    if (payWithCurrency) return OfferPaidRecovery(horseId, type, done);
    const QString gain = type == RecoverType::FULL ? "full energy" : "1 energy level";
    Ask(YesOrNo(RecoveryTitle,
                "When you use this items, this horse will recover " + gain + ". Do you want to use it?"),
        {this, [=, this] { SendRecovery(horseId, type, false, done); }});
}

void ItemController::OfferPaidRecovery(int horseId, RecoverType type, const Callback<>& done) {
    const auto offer = GetEnergyMasterData(type);
    if (!offer) {  // nobody pays a price that they weren't told
        // Asks for the prices again, so that a later try may succeed. This one ends with the
        // message.
        GetMasterData();
        return ShowTrouble(RecoveryTitle, ServerMessage({}));
    }
    // The cost is copied along with the question, so the price checked and the price named are the
    // same even if the master data is read anew in between.
    const auto pay = [=, this, cost = offer->boost] {
        // The balance is looked up when the player agrees, not when the question opens. At a price
        // of 100, a balance of 100 is enough, and 99 leads to the message below.
        if (!FunctionUtils::IsGreaterThan(cost.price, GameApp::Instance()->GetResourcesAmount(cost.currency)))
            return SendRecovery(horseId, type, true, done);
        ShowSecondMessage(RecoveryTitle, "You do not have enough " +
                                             FunctionUtils::GetIconCurrency(cost.currency) +
                                             "  to complete this transaction.");
    };
    const QString question = QString("Your horse will recover %1 energy level with %2. Are you sure?")
                                 .arg(type == RecoverType::FULL ? "full" : "1",
                                      Texts::Coins(offer->boost.price, offer->boost.currency));
    Ask(YesOrNo(RecoveryTitle, question), {this, pay});
}

void ItemController::SendRecovery(int horseId, RecoverType type, bool isPaid, const Callback<>& done) {
    const ParameterTable body{{"pay_for_energy", isPaid}, {"recover_type", type}};
    const auto finish = [=] {
        // Currency was spent, so the balances are loaded again. A booster leaves them as they are.
        if (isPaid) GameApp::Instance()->LoadUserResource(false);
        done();
    };
    Action::Steps steps =
        BoosterSteps(NameOf(type), horseId, std::bind_front(MainMenuApiHelper::RecoverEnergy, horseId, body),
                     "You have successfully recovered your horse's energy", {this, finish});
    // A paid recovery uses up no booster, so the popups that offer boosters need no warning.
    if (!isPaid)
        steps.known = [horseId, isFirst = std::make_shared<bool>(true)] {
            // Unlike with dopings, each call is announced: the first with true, later ones with
            // false. DopingItemInformationPopup closes only on the first.
            Signals::Get<OnBoostersInDoubt>().Dispatch(horseId, BoostType::ENERGY,
                                                       std::exchange(*isFirst, false));
        };
    // Filling up twice leaves the horse just as full, but a single level taken twice adds two.
    // That is why only the single level is marked as costing each time.
    if (type != RecoverType::FULL)
        steps.deed = steps.deed.CostingEachTime(isPaid ? Deed::Balances : Deed::Unseen);
    m_boosting.Run(steps);
}

// Armour and skins

void ItemController::UseWeapon(int itemToken, int horseId, bool isChange, const Callback<>& done) {
    if (isChange)
        ChangeOutfit(horseId, std::bind_front(MainMenuApiHelper::ChangeWeapon, horseId, itemToken), done);
    else
        ChangeOutfit(horseId, std::bind_front(MainMenuApiHelper::UseWeapon, itemToken, horseId), done);
}

void ItemController::RemoveWeapon(int itemToken, int horseId, const Callback<>& done) {
    // Takes the item before the horse, as UseWeapon does.
    ChangeOutfit(horseId, std::bind_front(MainMenuApiHelper::RemoveWeapon, itemToken, horseId), done);
}

void ItemController::ChangeOutfit(int horseId, Request send, const Callback<>& done) {
    const auto showPanel = [](bool isOn) { Signals::Get<SetActiveLoadingPanelSignal>().Dispatch(isOn); };
    // Putting on, changing and taking off are one deed for each horse, named "outfit", and
    // m_dressing keeps them apart from boosters.
    m_dressing.Run({.deed = {"outfit", horseId, Truths::OfHorse(horseId)},
                    .send =
                        [=](const DeedCallback& answer) {
                            // Turned on before the request goes out. The other way round, an
                            // answer that came at once would turn the panel off first and leave it
                            // showing.
                            showPanel(true);
                            send(answer);
                        },
                    .waiting = Action::Nothing,
                    .done =
                        [=](const QByteArray&) {
                            // The panel goes off before the caller's callback runs, so whatever
                            // that opens or reloads isn't met by a loading panel.
                            showPanel(false);
                            done();
                        },
                    .refused = ShowErrorMessage,
                    .failed = std::bind_front(showPanel, false)});
}

void ItemController::ShowErrorMessage(const QByteArray& body) {
    ShowMessage({}, ServerMessage(body));
}

}  // namespace Trovenna
