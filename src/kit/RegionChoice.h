#pragma once

#include "engine/controls/DropDown.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {
using namespace engine;

/// "Which region?", as all lists and forms ask it.
class RegionChoice : public DropDown {
public:
    enum Offer { OneOrAll, One };

    template <class Parent>
    RegionChoice(Parent* parent, const QString& name, Offer offer = OneOrAll, Need need = Required)
        : DropDown(parent, name, need), m_offer(offer) {
        OfferRegions();
    }

    /// As the server names it; empty for all.
    QString Chosen() const { return Values().value(Value()).ToText(); }
    /// What its options stand for in a query.
    QList<ParameterValue> Values() const;
    /// What a list's query is narrowed to, without asking for the list.
    void Show(const ParameterTable& query);

private:
    void OfferRegions();

    Offer m_offer;
};

}  // namespace Trovenna
