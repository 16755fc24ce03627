#include "net/wire/PacketIds.h"

#include <map>

std::string Net::NameOfId(uint16_t id) {
    // clang-format off
    static const std::map<uint16_t, std::string> names{
#include "net/wire/PacketNames.h"  // made by the build
        // What stands in no header: the redirect server, marks of ranges, and what isn't played.
        {1000, "PROTOCOL_BEGIN"}, {1001, "R_USER_CONNECT"}, {1002, "A_USER_CONNECT"}, {4999, "E_MAINTENANCE"},
        {7000, "GSERVER_START"}, {10000, "PROTOCOL_BEGIN"}, {10029, "N_MATCH_BUFFITEM"}, {10042, "E_MATCH_TURNEND"},
        {10063, "N_MATCH_LEAD"}, {10064, "E_MATCH_LEAD"}, {10065, "NOT_USED_10044"}, {10066, "NOT_USED_10045"},
        {10076, "N_MATCH_EMOTICON"}, {10088, "VERSUS_MAX"}, {11000, "PROTOCOL_BEGIN"}, {11001, "PROTOCOL_END"},
        {12000, "PROTOCOL_BEGIN"}, {12035, "PROTOCOL_END"}, {20100, "E_LOAD_BEGIN"}, {20106, "E_LOAD_END"},
        {20300, "PLAYBOARD_BEGIN"}, {20606, "PLAYBOARD_END"}, {21000, "QUICKMATCH_BEGIN"}, {21406, "QUICKMATCH_END"},
        {23000, "MYCLUB_BEGIN"}, {23006, "N_MYCLUB_OVERALL_SYNC"}, {23100, "MYCLUB_MANAGEMENT_BEGIN"},
        {23508, "MYCLUB_STAFF_END"}, {23600, "MYCLUB_TEAMDECK_BEGIN"}, {23610, "MYCLUB_TEAMDECK_END"},
        {23611, "MYCLUB_MANAGEMENT_END"}, {23700, "MYCLUB_CARD_BEGIN"}, {23910, "MYCLUB_CARD_END"},
        {24000, "N_MYCLUB_RECRUIT_ENTER"}, {24200, "MYCLUB_AUCTION_BEGIN"}, {24227, "E_AUCTION_SOLD_SUCCESSFUL"},
        {24702, "MYCLUB_AUCTION_END"}, {25000, "MYCLUB_SEASON_BEGIN"}, {25504, "MYCLUB_SEASON_END"},
        {26000, "MYCLUB_VERSUS_BEGIN"}, {26410, "E_VERSUS_MATCH_FORFEITURE"}, {26502, "MYCLUB_VERSUS_END"},
        {26503, "MYCLUB_END"}, {29009, "E_SHOP_CONDITION_EMBLEM"}, {41000, "CHAMP_BEGIN"},
        {41001, "R_CHAMP_USER_MYCLUB_INFO"}, {41002, "A_CHAMP_USER_MYCLUB_INFO"}, {41612, "CHAMP_END"},
        {42000, "CHALLENGE_BEGIN"}, {42001, "R_CHALLENGE_MAIN_ENTER"}, {42002, "A_CHALLENGE_MAIN_ENTER"},
        {42003, "R_CHALLENGE_LOBBY_ENTER"}, {42004, "A_CHALLENGE_LOBBY_ENTER"},
        {42100, "R_CHALLENGE_WEEKLY_BUY_PLAY_COUNT"}, {42101, "A_CHALLENGE_WEEKLY_BUY_PLAY_COUNT"},
        {42102, "R_CHALLENGE_WEEKLY_USER_RANK"}, {42103, "A_CHALLENGE_WEEKLY_USER_RANK"},
        {42104, "R_CHALLENGE_FORMER_RANKER"}, {42105, "A_CHALLENGE_FORMER_RANKER"}, {42200, "N_CHALLENGE_FORCE_QUIT"},
        {42300, "R_CHALLENGE_HR_RACE_DAILY_LOBBY_ENTER"}, {42301, "A_CHALLENGE_HR_RACE_DAILY_LOBBY_ENTER"},
        {42302, "R_CHALLENGE_HR_RACE_DAILY_INGAME_START"}, {42303, "A_CHALLENGE_HR_RACE_DAILY_INGAME_START"},
        {42304, "R_CHALLENGE_HR_RACE_DAILY_INGAME_END"}, {42305, "A_CHALLENGE_HR_RACE_DAILY_INGAME_END"},
        {42306, "R_CHALLENGE_HR_RACE_WEEKLY_LOBBY_ENTER"}, {42307, "A_CHALLENGE_HR_RACE_WEEKLY_LOBBY_ENTER"},
        {42308, "R_CHALLENGE_HR_RACE_WEEKLY_INGAME_START"}, {42309, "A_CHALLENGE_HR_RACE_WEEKLY_INGAME_START"},
        {42310, "R_CHALLENGE_HR_RACE_WEEKLY_INGAME_END"}, {42311, "A_CHALLENGE_HR_RACE_WEEKLY_INGAME_END"},
        {42312, "N_CHALLENGE_HR_RACE_TURNEND"}, {42313, "N_CHALLENGE_HR_RACE_BURNING_STATE"},
        {42400, "R_CHALLENGE_TIE_BREAK_DAILY_LOBBY_ENTER"}, {42401, "A_CHALLENGE_TIE_BREAK_DAILY_LOBBY_ENTER"},
        {42402, "R_CHALLENGE_TIE_BREAK_DAILY_INGAME_START"}, {42403, "A_CHALLENGE_TIE_BREAK_DAILY_INGAME_START"},
        {42404, "R_CHALLENGE_TIE_BREAK_DAILY_INGAME_END"}, {42405, "A_CHALLENGE_TIE_BREAK_DAILY_INGAME_END"},
        {42406, "R_CHALLENGE_TIE_BREAK_WEEKLY_LOBBY_ENTER"}, {42407, "A_CHALLENGE_TIE_BREAK_WEEKLY_LOBBY_ENTER"},
        {42408, "R_CHALLENGE_TIE_BREAK_WEEKLY_INGAME_START"}, {42409, "A_CHALLENGE_TIE_BREAK_WEEKLY_INGAME_START"},
        {42410, "R_CHALLENGE_TIE_BREAK_WEEKLY_INGAME_END"}, {42411, "A_CHALLENGE_TIE_BREAK_WEEKLY_INGAME_END"},
        {42412, "N_CHALLENGE_TIE_BREAK_TURNEND"}, {42516, "N_RANKBREAKER_MATCH_TYPE"}, {42526, "CHALLENGE_END"},
        {43000, "TODAYLIVE_BEGIN"}, {43107, "R_TODAY_LIVE_ONE_PICK_VIEW_DETAIL"},
        {43108, "A_TODAY_LIVE_ONE_PICK_VIEW_DETAIL"}, {43209, "TODAYLIVE_END"}, {46004, "N_ADVERTISEMENT_EXCEPTION"}};
    // clang-format on
    const auto name = names.find(id);
    return name == names.end() ? "" : name->second;
}

namespace {
const char* FamilyOf(SERVER_TYPE server) {
    switch (server) {
        case SERVER_TYPE::GSERVER: return "PROTOCOL_TYPE";
        case SERVER_TYPE::ASERVER: return "PROTOCOL_TYPE_AX";
        case SERVER_TYPE::CSERVER: return "PROTOCOL_TYPE_CX";
        case SERVER_TYPE::CHAMPSERVER: return "PROTOCOL_TYPE_CHX";
        default: return nullptr;
    }
}

// Empty where that server has no packet of that id.
std::string NameOf(SERVER_TYPE server, uint16_t id) { return Net::ServerOf(id) == server ? Net::NameOfId(id) : ""; }
}  // namespace

std::string Net::PacketName(SERVER_TYPE server, uint16_t id) {
    const char* family = FamilyOf(server);
    if (!family) return {};
    const std::string name = NameOf(server, id);
    return family + ("." + (name.empty() ? std::to_string(id) : name));
}

std::optional<uint16_t> Net::AnswerOf(SERVER_TYPE server, uint16_t id) {
    if (!NameOf(server, id).starts_with("R_")) return {};
    return id == lateRequest ? lateAnswer : id + 1;
}

std::optional<uint16_t> Net::RequestOf(SERVER_TYPE server, uint16_t answer) {
    if (!NameOf(server, answer).starts_with("A_")) return {};
    return answer == lateAnswer ? lateRequest : answer - 1;
}
