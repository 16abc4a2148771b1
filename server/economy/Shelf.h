#pragma once

#include "server/economy/BoosterKinds.h"
#include "server/economy/Items.h"
#include "server/http/Paging.h"

namespace server {

/// What every list of items is searched and sorted by.
struct Label {
    QString name;
    int grade = 0;
    double price = 0;
    QString kind;  // a body part, ENERGY or DOPING

    explicit Label(const Item& item)
        : name(item.Name()), grade(item.grade), price(item.price), kind(item.Part()) {}
    explicit Label(const BoosterKind& booster)
        : name(booster.name),
          grade(booster.grade),
          price(booster.price),
          kind(booster.IsEnergy() ? "ENERGY" : "DOPING") {}
};

/// The places of the labels that the request's filters leave, in the order that it asks for.
QList<int> Arrange(const Request& request, const QList<Label>& labels);

/// Fills a page record with what the request asks for out of `things`.
template <class Data, class Thing>
void FillPage(Data& data, const Request& request, const QList<Thing>& things, auto labelOf, auto recordOf) {
    QList<Label> labels;
    for (const Thing& thing : things) labels << Label(labelOf(thing));
    const QList<int> places = Arrange(request, labels);
    const Paging paging(request);
    paging.Number(data, int(places.size()));
    for (const int place : paging.Cut(places)) data.records << recordOf(things[place]);
}

}  // namespace server
