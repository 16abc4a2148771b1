#pragma once

#include <QStringList>

#include "api/records/RewardPackageRecords.h"

/// What a reward template may name, step by step.
namespace server::RewardCatalogue {

QStringList Collections(const QString& type);      // of "NFT", "NON_NFT", "NFT_TICKET" or "COIN"
QStringList ItemNames(const QString& collection);  // a body part's sets, or the boosters of ENERGY or DOPING
QStringList Rarities(const QString& setName);

/// Why this can't be an entry of a template; empty when it can.
QString FaultOf(const Trovenna::GuildRewardPackageDetail& entry);

}  // namespace server::RewardCatalogue
