#pragma once
#include <string>

#include "engine/actors/ActorAnimation.h"
#include "engine/core/EngineTypes.h"

// Which motions a player has of his own: a stance, a delivery. They change his looks only, never his timing.
class PlayerAnimation : public Engine::ISetter {
public:
    explicit PlayerAnimation(std::string motion) : inputMotion(std::move(motion)) {}

    void SetReplaceMotion(std::string motion);
    std::string_view GetReplaceMotion() const;
    static std::string_view DefaultPitcherMotion(int pitcherHand);
    const std::string& replaceMotion() const { return replaceMotion_; }  // what he is drawn with; empty for the usual

    // What he does in a cut. Without a path it is one of the motions that everybody has.
    void ReplaceDirectingAnimation(const std::string& clipName, const std::string& clipPath) {
        directingMotion = clipName;
        directingPath = clipPath;
    }
    std::string directingMotion, directingPath;

    bool isRefresh() const override { return isRefresh_; }
    void SetActor(Engine::Actor* newActor) override { actor = newActor; }
    Engine::AnimatorController FindSrcAnimator() const override;
    bool ReplaceAnimation() override;

private:
    Engine::Actor* actor = nullptr;
    bool isRefresh_ = true;
    std::string inputMotion, replaceMotion_;
};
