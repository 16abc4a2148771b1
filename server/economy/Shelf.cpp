/*
 * Filters and sorts labels for the lists of items and boosters. The result is a list of places, so
 * FillPage can build records for the things on the asked page alone.
 */
#include "server/economy/Shelf.h"

#include "server/Search.h"

namespace server {

namespace {

// A filter that isn't given lets everything pass. Three of the keys compare with the same kind, so
// two of them with different values leave nothing.
bool Passes(const Request& request, const Label& label) {
    const auto is = [&](const char* key, const QString& value) {
        const QString wanted = request.Query(key);
        return wanted.isEmpty() || wanted == value;
    };
    return is("type", label.kind) && is("bodyPart", label.kind) && is("boostType", label.kind) &&
           is("rarity", RarityOf(label.grade)) && Holds(label.name, request.Query("search"));
}

// An unknown or missing sort puts nothing before anything else, and the stable sort then keeps the
// given order.
bool Precedes(const QString& sort, const Label& a, const Label& b) {
    if (sort == "price") return a.price < b.price;
    if (sort == "rarity") return a.grade < b.grade;
    return sort.endsWith("name") && a.name < b.name;
}

}  // namespace

QList<int> Arrange(const Request& request, const QList<Label>& labels) {
    QList<int> places;
    for (int place = 0; place < labels.size(); ++place)
        if (Passes(request, labels[place])) places << place;
    // "price-desc" splits into the key "price" and the descending order.
    const QString sort = request.Query("sort").section('-', 0, 0);
    const bool descends = request.Query("sort").endsWith("-desc");
    std::ranges::stable_sort(places, [&](int a, int b) {
        // Swapping the two sides, rather than reversing the result, keeps equal labels in their
        // given order when descending too.
        return Precedes(sort, labels[descends ? b : a], labels[descends ? a : b]);
    });
    return places;
}

}  // namespace server
