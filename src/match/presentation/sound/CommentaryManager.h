#pragma once
#include <string_view>
#include <unordered_map>
#include <vector>

#include "match/presentation/sound/CommentatorTables.h"

namespace Tavo::Sound {
// The loudspeaker of the commentators.
class CommentaryVoice {
public:
    virtual void Say(const std::string& path, const std::string& name) = 0;  // it cuts off what is being said
    virtual bool isSpeaking() const = 0;
    virtual bool HasSaid(const std::string& name) const = 0;  // in this match

protected:
    ~CommentaryVoice() = default;
};

// Chooses what the commentators say about a situation, and lets them say it sentence by sentence. Until the last one
// has ended, only a situation that matters as much or more takes their attention.
class CommentaryManager {
public:
    virtual ~CommentaryManager() = default;

    void PlayCommentary(CommentarySituation situation);
    void Update();
    void StopSound();  // forgets what is still to be said

    const int curCommentatorTypeTID;

protected:
    CommentaryManager(CommentaryVoice& voice, int commentatorType);
    virtual Row<CommentatorData> GetCommentatorData(CommentarySituation situation) const = 0;

private:
    const CommentatorListData* GetCommentary(int group) const;
    bool WasSaidLately(const CommentatorListData& line) const;
    void SpeakWhenDue();

    CommentaryVoice& voice;
    std::vector<const CommentatorListData*> playList;
    std::unordered_map<std::string_view, int> saidAt;  // the half inning in which a recording was last heard
    int curSoundPriority = 0;
    float delayTime = 0;
    bool isReacting = false;  // the first sentence of what has just happened is still to come
};

class MatchCommentaryManager : public CommentaryManager {
public:
    explicit MatchCommentaryManager(CommentaryVoice& voice);

private:
    Row<CommentatorData> GetCommentatorData(CommentarySituation situation) const override;
};

class HighlightCommentaryManager : public CommentaryManager {
public:
    explicit HighlightCommentaryManager(CommentaryVoice& voice);

private:
    Row<CommentatorData> GetCommentatorData(CommentarySituation situation) const override;
};
}  // namespace Tavo::Sound
