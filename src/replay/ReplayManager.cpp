#include "replay/ReplayManager.h"

#include <algorithm>

#include "foundation/AppString.h"
#include "replay/HLDefineTBL.h"

namespace DataCenter {
static const bool filled = Inst::Fill<ReplayManager, &Inst::replayMgr>("replayMgr");

std::vector<int> ReplayManager::GetClipIndex_Replay(Engine::InningType half, int inning, bool onlyEndScene) const {
    const float leastPoint = HLDefineTBL::GetData(HLDefineType::INNING_PLAY_POINT);
    const auto most = size_t(HLDefineTBL::GetData(HLDefineType::CLIP_DISPLAY_MAX));
    auto clips = currRec->GetClips(half, inning);
    std::erase_if(clips,
                  [&](auto& clip) { return clip->scenePoint() < leastPoint || (onlyEndScene && !clip->endScene()); });
    if (clips.size() == 1 && !clips[0]->isHomeRun()) return {};
    if (clips.size() > most) {
        std::ranges::stable_sort(clips, std::greater(), &Replay::Clip::scenePoint);
        clips.resize(most);
    }
    std::vector<int> orders;
    for (const auto& clip : clips) orders.push_back(clip->order);
    return orders;
}

std::string ReplayManager::Clip2String(ClipType type) {
    constexpr int firstPlayText = 910257, matchEndText = 910303, otherText = 910304;
    if (type >= ClipType::hit1 && type <= ClipType::change_runner)
        return AppString::GetString(firstPlayText + (+type - +ClipType::hit1));
    return AppString::GetString(type == ClipType::match_end ? matchEndText : otherText);
}
}  // namespace DataCenter
