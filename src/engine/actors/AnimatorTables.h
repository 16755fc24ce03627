#pragma once
#include <memory>

#include "engine/actors/AnimatorTypes.h"
#include "foundation/tables/Table.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class PlayerStateMachineBase;
}

// Places are in the body's frame: x to his right, z ahead. The hands are a right-hander's.
struct AnimatorStateData {
    std::string path;
    float length = 1;
    bool loops = false;
    Tavo::Mechanism::AniState next;        // without one he stays as the state ends
    Tavo::Mechanism::AniParam speed = {};  // a parameter that hurries or slows it
    Vec3 travel{0};                        // in one length
    float turn = 0;
    Vec3 hand{0}, glove{0};
    std::vector<std::shared_ptr<const Tavo::Mechanism::PlayerStateMachineBase>> hooks;

    Tavo::Mechanism::AniState id;
    Tavo::Mechanism::AnimatorController controller = {};
    int key() const { return id.hash; }

    void ReadColumns(Cells& cells);
};

// All that a body can be doing. The first row of a controller is where it starts.
class AnimatorStateTBL : public KeyedTable<AnimatorStateTBL, AnimatorStateData, &AnimatorStateData::key> {
public:
    static const AnimatorStateData* Find(Tavo::Mechanism::AniState state) { return GetData(state.hash).get(); }
    static const AnimatorStateData* First(Tavo::Mechanism::AnimatorController controller);

    // The transitions point at these rows, so they come and go with them.
    bool Initialize() override;
    void Destroy() override;
    bool Load(TableReader& reader) override;
};

// What parameters must be, from a cell such as "HitCatchType=1001..1099 LeftHand=1".
struct AnimatorConditions {
    struct Range {
        Tavo::Mechanism::AniParam param;
        float min, max;
    };
    std::vector<Range> ranges;

    void ReadColumns(Cells& cells);
};

struct AnimatorTransitionData {
    std::string from;  // all states whose path begins so
    Tavo::Mechanism::AniParam trigger = {};
    AnimatorConditions conditions;
    const AnimatorStateData* to = nullptr;
    float fade = 0;

    void ReadColumns(Cells& cells);
};

// What leads from state to state. The first row that fits is taken.
class AnimatorTransitionTBL : public ListTable<AnimatorTransitionTBL, AnimatorTransitionData> {
public:
    static RowList<AnimatorTransitionData> From(const AnimatorStateData& state) {
        return Inst().byState.Find(state.key());
    }
    void Destroy() override;

protected:
    void AddData(const AnimatorTransitionData& row) override;

private:
    RowLists<AnimatorTransitionData> byState;
};
