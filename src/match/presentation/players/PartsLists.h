#pragma once
#include <string>
#include <vector>

namespace Match {
class TeamInfo;
}

// What there is to load for a side or for one card. Nothing is in a list twice, and who has no row adds nothing.
namespace ResourceCaching {
struct PartsItemSRCs {
    std::vector<int> list;
    int teamPartsTID = 0;  // textures may lie in a folder for each kit
};

PartsItemSRCs PartsItemSkinSRCs();  // bare arms and hands, which the other lists leave out
PartsItemSRCs PartsItemTeamSRCs(const Match::TeamInfo& team);
PartsItemSRCs PartsItemActorSRCs(int cardTID, int teamPartsTID);  // for any role
PartsItemSRCs PartsItemBatterSRCs(int cardTID, int teamPartsTID);
PartsItemSRCs PartsItemPitcherSRCs(int cardTID, int teamPartsTID);

// What is written on the backs of shirts.
struct PartsRTTxSRCs {
    std::vector<std::string> list;
    std::string font;
    std::string (*build)(const std::string& text, const std::string& font) = nullptr;
};

PartsRTTxSRCs PartsRTTxNameSRCs(const Match::TeamInfo& team);
PartsRTTxSRCs PartsRTTxNameSRCs(int cardTID, int teamPartsTID);
PartsRTTxSRCs PartsRTTxNumberSRCs(const Match::TeamInfo& team);
PartsRTTxSRCs PartsRTTxNumberSRCs(int cardTID, int teamPartsTID);
}  // namespace ResourceCaching
