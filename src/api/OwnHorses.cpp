// Which horses are the player's own: the records don't know who is signed in.
#include "api/NetworkManager.h"
#include "api/records/HorseRecords.h"

namespace Trovenna {

bool HorseDetailData::isMine() const {
    const NetworkManager* network = NetworkManager::Instance();
    return network && network->UserInfo().user_id == (user.name.isEmpty() ? owner.id : user.id);
}

}  // namespace Trovenna
