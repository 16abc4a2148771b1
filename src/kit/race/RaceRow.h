#pragma once

#include <memory>

#include "api/records/RaceRecords.h"

/// The rows of all lists of races.
namespace Trovenna::RaceRow {

/// For a page of a PagedList. A hidden race has no row.
std::shared_ptr<Record> FromPage(const Record& race, int place = 0);
/// The same for a race that was fetched alone.
std::shared_ptr<Record> FromDetail(const RaceDetailData& race);

/// Brings a row up to date with what changes as its race goes on.
void TakeStatus(Record& row, const RaceDetailData& race);

}  // namespace Trovenna::RaceRow
