/*
 * Turns table rows into the states and transitions that the animator runs on. States are loaded
 * first, because a transition looks up its target among them and is filed under each state whose
 * path begins with its prefix. Transitions keep pointers to state rows, so they are destroyed
 * before them. A bad cell is refused while loading, which lets the animator use lengths and
 * targets unchecked.
 */
#include "engine/actors/AnimatorTables.h"

#include "engine/actors/hooks/HookSettings.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"

TABLE(AnimatorStateTBL)
template AnimatorTransitionTBL& ListTable<AnimatorTransitionTBL, AnimatorTransitionData>::Inst();

namespace {
Engine::AniParam AnimatorParameterNamed(std::string_view name, const Cells& cells) {
    auto param = name.empty() ? Engine::AniParam::none : FromName<Engine::AniParam>(name);
    if (!param || param == Engine::AniParam::Max) cells.Fail(Format("there is no parameter {0}", name));
    return *param;
}
}  // namespace

void AnimatorStateData::ReadColumns(Cells& cells) {
    using Engine::AniState;
    cells.Read(path);
    if (cells.readsHeader()) return;
    id = AniState::Of(path);
    auto set = FromName<Engine::AnimatorController>(path.substr(0, path.find('.')));
    if (!set) cells.Fail("it must begin with DEFENDER, ATTACKER or JUDGEMENT");
    controller = *set;

    cells.Read(length);
    // The animator divides by the length. Written this way round, the test refuses a NaN too.
    if (!(length > 0)) cells.Fail("a state takes some time");
    cells.Read(loops);
    if (auto nextPath = cells.Next(); !nextPath.empty()) next = AniState::Of(nextPath);
    speed = AnimatorParameterNamed(cells.Next(), cells);
    cells.Read(travel.x, travel.z, turn, hand.x, hand.y, hand.z, glove.x, glove.y, glove.z);

    // Each remaining cell is a hook: its name, then its settings after the first space.
    // "PlayerBatterStateHR base=Base1" is split before " base=Base1"; without a space the settings
    // are empty.
    while (!cells.isEnd()) {
        std::string_view cell = cells.Next();
        if (cell.empty()) continue;
        size_t nameEnd = std::min(cell.find(' '), cell.size());
        Engine::HookSettings settings(cell.substr(nameEnd), cells);
        auto hook = Engine::PlayerStateMachineBase::Make(cell.substr(0, nameEnd), settings);
        if (!hook) cells.Fail("there is no such hook");
        settings.RefuseUnread();
        hooks.push_back(std::move(hook));
        // The animator has one memory slot for each hook, found by the hook's index.
        if (hooks.size() > Engine::Animator::maxHooks) cells.Fail("that is one hook too many");
    }
}

bool AnimatorStateTBL::Initialize() { return KeyedTable::Initialize() && AnimatorTransitionTBL::Inst().Initialize(); }

void AnimatorStateTBL::Destroy() {
    AnimatorTransitionTBL::Inst().Destroy();
    KeyedTable::Destroy();
}

bool AnimatorStateTBL::Load(TableReader& reader) {
    if (!KeyedTable::Load(reader)) return false;
    // Checked once all rows are in, since a state may name one further down. Enter can then count
    // on finding it.
    for (auto& state : GetDatas())
        if (state.next != Engine::AniState() && !Find(state.next))
            throw Error(Format("AnimatorState.csv: the state after {0} has no row", state.path));
    return true;
}

const AnimatorStateData* AnimatorStateTBL::First(Engine::AnimatorController controller) {
    for (auto& state : GetDatas())
        if (state.controller == controller) return &state;
    return nullptr;
}

void AnimatorConditions::ReadColumns(Cells& cells) {
    Engine::HookSettings when(cells.Next(), cells);
    for (auto& setting : when.all()) {
        // "1001..1099" gives 1001 and 1099, and a lone "1" gives 1 for both ends. Looking for two
        // dots leaves decimals whole: "0.5..1.5" is split in the right place.
        size_t dots = setting.value.find("..");
        float min = when.Number(setting.value.substr(0, dots));
        float max = dots == std::string_view::npos ? min : when.Number(setting.value.substr(dots + 2));
        ranges.push_back({AnimatorParameterNamed(setting.name, cells), min, max});
    }
}

void AnimatorTransitionData::ReadColumns(Cells& cells) {
    cells.Read(from);
    trigger = AnimatorParameterNamed(cells.Next(), cells);
    cells.Read(conditions);
    to = AnimatorStateTBL::Find(Engine::AniState::Of(cells.Next()));
    if (!to) cells.Fail("there is no such state");
    cells.Read(fade);
}

void AnimatorTransitionTBL::Destroy() {
    ListTable::Destroy();
    byState.Clear();
}

void AnimatorTransitionTBL::AddData(const AnimatorTransitionData& row) {
    for (auto& state : AnimatorStateTBL::GetDatas()) {
        // A row without a trigger needs only its conditions, so one leading to its own state would
        // restart it again and again. With a trigger, a restart is allowed.
        bool wouldRepeat = row.trigger == Engine::AniParam::none && &state == row.to;
        if (state.path.starts_with(row.from) && !wouldRepeat) byState.Add(state.key(), row);
    }
}
