/*
 * Offers the regions in a drop-down and translates between its options and the "region" of a
 * query. Options and Values follow the same order, so one index serves both.
 */
#include "kit/RegionChoice.h"

#include "content/SpriteManager.h"

namespace Trovenna {

namespace {
constexpr Region Regions[] = {Region::TOKYO, Region::SEOUL};
}

void RegionChoice::OfferRegions() {
    std::vector<Option> options;
    if (m_offer == OneOrAll) options.push_back({"All regions", {}});
    for (const Region region : Regions)
        options.push_back({EnumName(region), Sprite::FromAsset("icons/region/" + EnumName(region) + ".png")});
    SetOptions(std::move(options));
}

QList<ParameterValue> RegionChoice::Values() const {
    QList<ParameterValue> values;
    if (m_offer == OneOrAll) values << ParameterValue();
    for (const Region region : Regions) values << region;
    return values;
}

void RegionChoice::Show(const ParameterTable& query) {
    const QString region = query.Value("region").ToText();
    // An empty region gives -1 at once. Otherwise the search runs down from the last option and
    // ends at -1 if none matches.
    int option = region.isEmpty() ? -1 : int(Options().size()) - 1;
    while (option >= 0 && Values().value(option).ToText() != region) --option;
    SetValueSilently(option);
}

}  // namespace Trovenna
