#include "server/account/Names.h"

#include "engine/data/ForeignText.h"
#include "server/http/Answer.h"

namespace server {

void RequireReadable(const QString& name) {
    if (!engine::HasVisible(name)) throw Refusal{400, "A name needs something to see."};
    if (engine::WithoutTurns(name) != name) throw Refusal{400, "A name can't turn the direction of writing."};
    if (engine::WithoutTowers(name) != name) throw Refusal{400, "A name can't pile marks on one letter."};
}

}  // namespace server
