#pragma once

#include "economy/items/HorseScreenSignals.h"
#include "economy/items/ItemProperties.h"
#include "engine/data/ParameterTable.h"
#include "engine/objects/Component.h"
#include "kit/Action.h"
#include "kit/Reading.h"
#include "routes/EconomyRoutes.h"

namespace Trovenna {

/// Talks to the server about the player's armour, skins, boosters and tickets, and leads through every change
/// of them with its question and its outcome. Each scene that shows horses has one. Which boosters a horse
/// carries, Dopings tells.
class ItemController : public Component {
public:
    static constexpr int BoostersOnPage = 6;

    ItemController() { s_instance = this; }
    static ItemController* Instance() { return s_instance.Get(); }

    /// The horse that the profile shows; the profile keeps it up to date.
    std::shared_ptr<const HorseDetailData> ShownHorse;

    // Lists, for a PagedList or a Reading.
    void GetBoost(BoostType type, int page, const CallbackFor<BoostResponse>& callback);
    /// What fits the slot.
    void GetDoping(const DopingAPIProperty& slot, bool isChange, int page,
                   const CallbackFor<BoostResponse>& callback);
    void GetWeapon(const ParameterTable& query, const CallbackFor<WeaponResponse>& callback);
    /// What the horse could wear.
    void GetWeaponByHorse(int horseId, const ParameterTable& query,
                          const CallbackFor<WeaponResponse>& callback);
    /// The first ten for an empty query.
    void GetTickets(const ParameterTable& query, const CallbackFor<TicketRecordResponse>& callback);

    // Single things. A refusal reaches nobody.
    void GetDetailTicket(int ticketId, const Callback<const TicketRecord&>& got);
    void GetAmountBoost(int boostId, const Callback<int>& got,
                        const Callback<>& failed);  ///< how many the player holds

    // Dopings.
    void GetDoping(const DopingAPIProperty& slot, bool isChange);  ///< lets the player choose one
    void UseBoost(const DopingAPIProperty& doping, int amount, const Callback<>& done = {});
    void ChangeBoost(int equippedId, const DopingAPIProperty& doping, int amount,
                     const Callback<>& done = {});
    void RemoveBoost(int equippedId, int horseId, const Callback<>& done = {});

    // Energy.
    void GetMasterData();
    /// What a recovery costs; none until the server has told.
    std::optional<ItemEnergyMasterData> GetEnergyMasterData(RecoverType type) const;
    /// For money, or else for one of the player's boosters. It asks first.
    void RecoverEnergy(int horseId, RecoverType type, bool payWithCurrency, const Callback<>& done = {});

    // Armour and skins. The loading panel shows while the request is on its way.
    void UseWeapon(int itemToken, int horseId, bool isChange, const Callback<>& done);
    void RemoveWeapon(int itemToken, int horseId, const Callback<>& done);

    static void CloseAndReloadHorseProfile(const QString& message);
    static void ShowErrorMessage(const QByteArray& body);

    void OnCreated() override;
    void OnDestroyed() override;
    void OnStarted() override { GetMasterData(); }

private:
    using Request = std::function<void(const DeedCallback&)>;

    void OnSlotTapped(const DopingSlot& slot);
    void OfferPaidRecovery(int horseId, RecoverType type, const Callback<>& done);
    void SendRecovery(int horseId, RecoverType type, bool isPaid, const Callback<>& done);
    void ChangeDoping(int horseId, Request send, const QString& success, const Callback<>& done);
    static Action::Steps BoosterSteps(const QString& deed, int horseId, Request send, const QString& success,
                                      const Callback<>& done);
    void ChangeOutfit(int horseId, Request send, const Callback<>& done);

    static inline Ref<ItemController> s_instance;
    std::optional<ItemEnergyMasterDataRecord> _energyMasterDatas;
    Reading m_choice{this};
    Action m_boosting{this};
    Action m_dressing{this};
};

}  // namespace Trovenna
