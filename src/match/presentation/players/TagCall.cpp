#include "match/presentation/players/TagCall.h"

#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "match/presentation/players/FieldCast.h"
#include "runtime/base/Clock.h"

namespace Match {
static bool IsTagging(const SceneObject* fielder) {
    const DrawnBody* body = fielder ? FieldCast::Current()->Find(fielder) : nullptr;
    return body && body->isTagging();
}

// The plan is gone as soon as he thinks of his next play.
void TagCall::Make(std::function<void()> call) {
    const auto cast = FieldCast::Current();
    if (!cast) return call();
    TagCall& own = cast->tagCall;
    if (own.calls.empty()) {
        const Engine::DPlayer* fielder = Engine::Plans::Tag().PlayDone ? Engine::Plans::Tag().Player() : nullptr;
        own.tagger = fielder ? fielder->model()->gameObject : Ref<SceneObject>();
        if (!IsTagging(own.tagger.get())) return call();
    }
    own.calls.push_back(std::move(call));
}

bool TagCall::isAwaited() {
    const auto cast = FieldCast::Current();
    return cast && !cast->tagCall.calls.empty();
}

void TagCall::Finish() {
    if (isAwaited()) FieldCast::Current()->tagCall.Announce();
}

void TagCall::Step() {
    constexpr float longest = 0.8f;  // for who stops before he is there
    if (calls.empty()) return;
    waited += Clock::step;
    if (waited > longest || !IsTagging(tagger.get())) Announce();
}

void TagCall::Announce() {
    waited = 0;
    for (auto& call : std::exchange(calls, {})) call();
}
}  // namespace Match
