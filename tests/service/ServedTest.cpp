#include "tests/protocol/Player.h"

using enum Net::PROTOCOL_TYPE;

namespace {
// All that the game may send on its way to the lobby, and from there.
constexpr Net::PROTOCOL_TYPE served[] = {R_ACCOUNT_LOGIN,
                                         R_ACCOUNT_NAMECHECK,
                                         R_ACCOUNT_CREATE,
                                         R_ACCOUNT_LINK_LOGIN,
                                         R_ACCOUNT_LINK_LOGOUT,
                                         N_MAINSCENE_ENTER,
                                         R_MAINSCENE_SEASON_INFO,
                                         R_MAINSCENE_SEASON_TEAM_INFO,
                                         R_MAINSCENE_VERSUS_ACTION_INFO,
                                         R_MAINSCENE_VERSUS_HIGHLIGHT_INFO,
                                         R_MAINSCENE_TODAYLIVE_STATUS,
                                         R_MAINSCENE_DAILY_ONE_PICK,
                                         R_MAINSCENE_LIVE_PREDICT,
                                         R_MAINSCENE_CONTENTS_LOCK_LIST,
                                         R_ATTENDANCE_INFO,
                                         R_ATTENDANCE_INFO_NEW_USER,
                                         R_ATTENDANCE_INFO_COMEBACK_USER,
                                         R_VIP_INFO,
                                         R_MAINSCENE_RANKERBREAK,
                                         R_ACCOUNT_GAMEINFO,
                                         R_ACCOUNT_CHANGE_NAME,
                                         R_ACCOUNT_RESERVED_CHANGE_NAME,
                                         R_SHOP_EMBLEM_CONDITION_CLEAR_LIST,
                                         N_ACCOUNT_ENTER_EMBLEM,
                                         R_ACCOUNT_EQUIP_EMBLEM,
                                         N_ACCOUNT_ENTER_SKIN,
                                         R_ACCOUNT_EQUIP_SKIN,
                                         R_ACCOUNT_PLAYBOARD_MASTERY,
                                         R_ACCOUNT_MASTERY_LEVELUP,
                                         R_ACCOUNT_MASTERY_PAGE_RESET,
                                         N_QUICKMATCH_ENTER,
                                         N_QUICKMATCH_AI_MATCH_START,
                                         R_QUICKMATCH_AI_MATCH_END,
                                         R_QUICKMATCH_RECORDS,
                                         N_ACCOUNT_INGAME_QUIT,
                                         R_QUICKMATCH_EXERCISE_INVITE,
                                         R_QUICKMATCH_EXERCISE_INVITE_DENY,
                                         R_QUICKMATCH_EXERCISE_ANSWER,
                                         R_ACCOUNT_PLAYBOARD_QUICKMATCH,
                                         R_ACCOUNT_PLAYPATTERN_QUICKMATCH,
                                         R_MAILITEM_LIST,
                                         R_MAILITEM_RECV,
                                         R_MAILITEM_DELETE,
                                         N_MYCLUB_ENTER,
                                         R_MYCLUB_INFO,
                                         R_MYCLUB_CREATE,
                                         R_MYCLUB_LINEUP_AUTOSETTING,
                                         R_MYCLUB_LINEUP_SWAP,
                                         R_MYCLUB_LINEUP_REGIST_FROM_INVEN,
                                         R_MYCLUB_LINEUP_REGIST_FROM_FARM,
                                         R_MYCLUB_POSITION_SWAP,
                                         R_MYCLUB_FARM_REGIST,
                                         R_MYCLUB_FARM_REGIST_CANCEL,
                                         R_MYCLUB_FARM_EXTEND,
                                         R_MYCLUB_INVENTORY_EXTEND,
                                         R_ACCOUNT_PLAYBOARD_MYCLUB,
                                         R_ACCOUNT_PLAYPATTERN_MYCLUB,
                                         N_MYCLUB_MANAGEMENT_ENTER,
                                         N_MYCLUB_MANAGEMENT_HEADCOACH_ENTER,
                                         R_MYCLUB_HEADCOACH_RECRUIT,
                                         R_MYCLUB_HEADCOACH_RECRUIT_DECIDE,
                                         R_MYCLUB_HEADCOACH_RENEWAL,
                                         R_MYCLUB_UNIFORM_EQUIP,
                                         R_MYCLUB_UNIFORM_UNEQUIP,
                                         R_MYCLUB_PATCH_EQUIP,
                                         R_MYCLUB_PATCH_UNEQUIP,
                                         N_MYCLUB_MANAGEMENT_STAFF_ENTER,
                                         R_MYCLUB_FARM_COACH_RECRUIT,
                                         R_MYCLUB_SCOUTER_RECRUIT,
                                         R_MYCLUB_TRAINER_RECRUIT,
                                         N_MYCLUB_SCOUTER_ENTER,
                                         N_MYCLUB_TEAMDECK_ENTER,
                                         R_MYCLUB_TEAMDECK_INFO,
                                         R_MYCLUB_TEAMDECK_EQUIP,
                                         R_MYCLUB_TEAMDECK_UNEQUIP,
                                         R_MYCLUB_TEAMDECK_SLOT_EXTEND,
                                         R_MYCLUB_CARD_TRAINING,
                                         N_MYCLUB_TRAINING_RESET_ENTER,
                                         R_MYCLUB_CARD_TRAINING_RESET,
                                         R_MYCLUB_CARD_CHANGE_TRAINING,
                                         R_MYCLUB_CARD_SKILL_LEVELUP,
                                         R_MYCLUB_CARD_CHANGE_SKILLPOINT,
                                         R_MYCLUB_CARD_LOCK,
                                         R_MYCLUB_CARD_EXPUP,
                                         R_MYCLUB_CARD_UPGRADE,
                                         R_MYCLUB_CARD_CONDITION_RECOVERY,
                                         R_MYCLUB_CARD_ENHANCE,
                                         R_SEASON_PLAY_INFO,
                                         R_SEASON_INFO,
                                         R_SEASON_INFO_TEAM,
                                         R_SEASON_INFO_RECORD,
                                         R_SEASON_INFO_ROUND,
                                         R_SEASON_DESTROY,
                                         R_SEASON_START,
                                         R_SEASON_ACTION_PLAY,
                                         R_SEASON_HIGHLIGHT_PLAY,
                                         R_SEASON_MATCH_START,
                                         R_SEASON_MATCH_CONTINUE,
                                         R_SEASON_INGAME_PLAYER_CHANGE,
                                         N_SEASON_INGAME_TURNEND,
                                         R_SEASON_INGAME_INNING_CHANGE,
                                         N_SEASON_HIGHLIGHT_INGAME_SKIPPED,
                                         N_SEASON_INGAME_HOLDCONDITION,
                                         N_SEASON_INGAME_PLAYTYPE_CHANGE,
                                         N_SEASON_MATCH_END,
                                         R_SEASON_MATCH_END,
                                         R_SEASON_BRIEF_INFO,
                                         R_SEASON_BRIEF_TEAM_INFO,
                                         R_VERSUS_RECORD_MATCH_HISTORY,
                                         R_VERSUS_RECORD_TOTAL,
                                         R_VERSUS_ACTION_BRIEF_INFO,
                                         R_VERSUS_HIGHLIGHT_BRIEF_INFO,
                                         R_VERSUS_USER_LINEUP,
                                         R_VERSUS_USER_TOP_RANK,
                                         R_VERSUS_PLAYER_PITCHER_TOP_RANK,
                                         R_VERSUS_PLAYER_BATTER_TOP_RANK,
                                         R_MYCLUB_CARD_RECORD_VERSUS,
                                         R_SHOP_LIST,
                                         R_SHOP_ELEMENT,
                                         R_SHOP_BUY,
                                         R_SHOP_POPUP_CONDITION_CLEAR_LIST,
                                         R_SHOP_TIME_LIMIT_EXISTS_CHECK,
                                         R_SHOP_TIME_LIMIT,
                                         R_INVENTORY_ITEM_USE_CARDPACK,
                                         R_INVENTORY_ITEM_USE_PACKAGE,
                                         R_INVENTORY_ITEM_USE_MONEYPACK,
                                         R_INVENTORY_ITEM_USE_RANDOMPACK,
                                         R_INVENTORY_ITEM_USE_EXP,
                                         R_INVENTORY_ITEM_DELETE,
                                         R_MISSION_REPEATED_INFO,
                                         R_MISSION_REPEATED_RECV_REWARD,
                                         R_MISSION_REPEATED_RESET,
                                         R_MISSION_GROW_REWARD,
                                         R_MISSION_ACHIEVEMENT_INFO,
                                         R_MISSION_ACHIEVEMENT_REWARD,
                                         R_MISSION_HOF_MY_INFO,
                                         R_MISSION_HOF,
                                         N_MISSION_OUTBREAK_REWARD,
                                         N_MISSION_INGAME_LIST,
                                         R_MISSION_INGAME_UPDATE,
                                         N_MISSION_INGAME_REWARD,
                                         R_MISSION_INGAME_LIST,
                                         R_FRIEND_INFO,
                                         R_FRIEND_LIST,
                                         R_FRIEND_SEARCH,
                                         R_FRIEND_REQUEST_RECV_LIST,
                                         R_FRIEND_REQUEST_RECV_CONFIRM,
                                         R_FRIEND_REQUEST_RECV_DENY,
                                         R_FRIEND_REQUEST_SEND_LIST,
                                         R_FRIEND_REQUEST_SEND,
                                         R_FRIEND_REQUEST_SEND_CANCEL,
                                         R_FRIEND_GIFT_SEND,
                                         R_FRIEND_GIFT_RECV_REWARD,
                                         R_FRIEND_REMOVE,
                                         R_CHAMP_SERVER_CONFIG,
                                         R_CHAMP_USER_LINEUP_INFO,
                                         R_CHAMP_JOIN,
                                         R_CHAMP_JOININFO,
                                         R_CHAMP_PASSWORD_CHECK,
                                         N_CHAMP_INVITE_ANSWER,
                                         R_TODAY_LIVE_TIME_STATUS,
                                         R_TODAY_LIVE_ONE_PICK_MAIN,
                                         R_TODAY_LIVE_PREDICT_MAIN,
                                         R_TODAY_LIVE_PREDICT_TEAM_CHOICE,
                                         R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO,
                                         R_TODAY_LIVE_ROSTER,
                                         R_ITEM_EXCHANGE_LIST,
                                         R_ITEM_EXCHANGE_DEAL,
                                         N_GAMENOTI_UPDATE,
                                         R_LOCK_MOVE_CONTENTS,
                                         N_MAINSCENE_LOGIN_EVENT,
                                         R_ADVERTISEMENT_LIST,
                                         R_ADVERTISEMENT_REWARD};

// Any request at all: zeros, more than it has fields.
template <Net::PROTOCOL_TYPE request>
struct Filled {
    std::array<uint8_t, 128> bytes{};
    PACKET(request, bytes)
};

struct Served : WithPlayer {
    template <size_t... index>
    void AskAll(std::index_sequence<index...>) {
        (Ask(served[index], [this] { net.Send(SERVER_TYPE::GSERVER, Filled<served[index]>()); }), ...);
    }

    void Ask(Net::PROTOCOL_TYPE request, const std::function<void()>& send) {
        SCOPED_TRACE(NameOf(request));
        ASSERT_TRUE(Service::Handler::Find(SERVER_TYPE::GSERVER, uint16_t(+request)));
        if (request == R_ACCOUNT_LOGIN || request == R_ACCOUNT_CREATE) return;  // they have brought him here
        send();
        auto answer = Net::AnswerOf(SERVER_TYPE::GSERVER, uint16_t(+request));
        if (!answer) return;
        ASSERT_TRUE(Until([&] { return codes.contains(*answer); }));
        EXPECT_LT(codes[*answer], +Net::ReturnCode::E_SYSTEM_ERROR);
    }

    std::map<int, int> codes;
};
}  // namespace

TEST_F(Served, IsEveryRequestOfTheLobby) {
    ASSERT_TRUE(Enter());
    net.RegistRecvCallback<Net::PROTOCOL_TYPE>([this](auto id, PacketRead& packet) {
        if (NameOf(id).starts_with("A_")) codes[+id] = packet.ReadUInt16();
    });
    AskAll(std::make_index_sequence<std::size(served)>());
}
