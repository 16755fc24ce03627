#include "club/market/auction/search/AuctionSearchPositionSelectorUI.h"

#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitChoiceUI.h"

COMPONENT(AuctionSearchPositionSelectorUI)

namespace {
constexpr size_t pitchers = 3;

// As the keys stand.
std::span<const PlayerPosition> SearchedPositions() {
    using enum PlayerPosition;
    static constexpr PlayerPosition positions[] = {SP, RP, CP, C, FB, SB, TB, SS, LF, CF, RF, DH};
    return positions;
}
}  // namespace

std::vector<PlayerPosition> AuctionSearchPositionSelectorUI::Marks::GetSelectedPosition() const {
    if (!positions.empty()) return {positions.begin(), positions.end()};
    auto asked = SearchedPositions();
    if (group == FunctionKeyType::Pitcher) asked = asked.first(pitchers);
    if (group == FunctionKeyType::Batter) asked = asked.subspan(pitchers);
    return {asked.begin(), asked.end()};
}

void AuctionSearchPositionSelectorUI::Init() {
    using enum FunctionKeyType;
    for (auto group : {All, Pitcher, Batter})
        functionKeys.at(size_t(+group))->onChosen = Bind(this, [this, group] { OnCheckGroup(group); });
    for (size_t i = 0; i < SearchedPositions().size(); ++i)
        positionKeys.at(i)->onChosen =
            Bind(this, [this, position = SearchedPositions()[i]] { OnCheckPosition(position); });
}

void AuctionSearchPositionSelectorUI::Apply(const Marks& newMarks) {
    marks = newMarks;
    Show();
}

void AuctionSearchPositionSelectorUI::OnCheckGroup(FunctionKeyType group) {
    marks.positions.clear();
    marks.group = marks.group == group ? FunctionKeyType::None : group;
    Show();
    onChange(marks);
}

void AuctionSearchPositionSelectorUI::OnCheckPosition(PlayerPosition position) {
    marks.group = FunctionKeyType::None;
    if (!marks.positions.erase(position)) marks.positions.insert(position);
    Show();
    onChange(marks);
}

void AuctionSearchPositionSelectorUI::Show() {
    for (size_t i = 0; i < functionKeys.size(); ++i) functionKeys[i]->Set(int(i) == +marks.group);
    for (size_t i = 0; i < positionKeys.size(); ++i)
        positionKeys[i]->Set(marks.positions.contains(SearchedPositions()[i]));
}
