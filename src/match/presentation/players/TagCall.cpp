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

bool TagCall::isOn() {
    const auto cast = FieldCast::Current();
    return cast && (!cast->tagCall.calls.empty() || cast->tagCall.unread > 0);
}

void TagCall::Finish() {
    if (!isOn()) return;
    FieldCast::Current()->tagCall.Announce();
    FieldCast::Current()->tagCall.unread = 0;
}

void TagCall::Step() {
    constexpr float longest = 0.8f;  // for who stops before he is there
    unread = std::max(unread - Clock::step, 0.0f);
    if (calls.empty()) return;
    waited += Clock::step;
    if (waited > longest || !IsTagging(tagger.get())) Announce();
}

void TagCall::Announce() {
    constexpr float timeToRead = 0.8f;
    waited = 0;
    unread = timeToRead;
    for (auto& call : std::exchange(calls, {})) call();
}
}  // namespace Match
