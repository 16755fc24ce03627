#include "tools/years/Person.h"

#include <algorithm>
#include <sstream>

#include "runtime/base/Error.h"

namespace Years {
namespace {
const Person people[] = {{.name = "casual",
                          .gamesByHand = 1,
                          .quickGames = 4,
                          .actionMatches = 1,
                          .highlights = 1,
                          .daysPerCup = 3,
                          .cups = 1,
                          .daysPerEnhancing = 7},
                         {.name = "keen",
                          .gamesByHand = 4,
                          .quickGames = 16,
                          .actionMatches = 4,
                          .highlights = 6,
                          .cups = 2,
                          .cupFee = 3,
                          .isTrader = true},
                         {.name = "sim", .quickGames = 30, .cups = 2, .cupFee = 3, .ticketOffer = 1, .isTrader = true}};

template <class E>
E Named(const std::string& name) {
    if (auto found = FromName<E>(name)) return *found;
    throw Error("nobody knows " + name);
}

std::vector<Way> WaysIn(const std::string& list) {
    std::vector<Way> ways;
    std::istringstream in(list);
    for (std::string name; std::getline(in, name, ',');) ways.push_back(Named<Way>(name));
    return ways;
}
}  // namespace

Person Person::Of(const std::string& name) {
    auto found = std::ranges::find(people, name, &Person::name);
    if (found == std::end(people)) throw Error("nobody knows " + name);
    return *found;
}

bool Person::Tries(Way way) const { return std::ranges::find(without, way) == without.end(); }

Plan Plan::Read(const std::vector<std::string>& words) {
    Plan plan{.person = Person::Of(words.at(0)), .seed = std::stoi(words.at(1)), .days = std::stoi(words.at(2))};
    for (size_t i = 3; i < words.size(); ++i) {
        const size_t sign = words[i].find('=');
        const std::string word = words[i].substr(0, sign), value = words[i].substr(sign + 1);
        if (word == "into")
            plan.into = value;
        else if (word == "keep")
            plan.keep = value;
        else if (word == "trick")
            plan.trick = Named<Trick>(value);
        else if (word == "from")
            plan.from = std::stoi(value);
        else if (word == "without")
            plan.person.without = WaysIn(value);
        else
            throw Error("no such word: " + words[i]);
    }
    return plan;
}
}  // namespace Years
