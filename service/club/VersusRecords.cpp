#include "club/versus/VersusType.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/VersusRecordPackets.h"
#include "service/club/Cards.h"
#include "service/server/Always.h"

namespace Service {
namespace {
using namespace Net;

// The ladders are empty: no club has played on them.
const Handler matches([](Session&, const R_VERSUS_RECORD_MATCH_HISTORY& asked, A_VERSUS_RECORD_MATCH_HISTORY& answer) {
    answer.versusType = asked.versusType;
    answer.page = asked.page;
    return S_PAGE_IS_LASTPAGE;
});
const Handler total([](Session&, const R_VERSUS_RECORD_TOTAL& asked, A_VERSUS_RECORD_TOTAL& answer) {
    answer.versusType = asked.versusType;
    return S_SUCCESS;
});
const Handler action([](Session&, const R_VERSUS_ACTION_BRIEF_INFO&, A_VERSUS_ACTION_BRIEF_INFO& answer) {
    answer.versusType = +MyClub::VersusType::Action;
    return S_SUCCESS;
});
const Handler highlight([](Session&, const R_VERSUS_HIGHLIGHT_BRIEF_INFO&, A_VERSUS_HIGHLIGHT_BRIEF_INFO& answer) {
    answer.versusType = +MyClub::VersusType::Highlight;
    return S_SUCCESS;
});
const Handler users([](Session&, const R_VERSUS_USER_TOP_RANK& asked, A_VERSUS_USER_TOP_RANK& answer) {
    answer = {{asked.rankType, asked.versusType}};
    return S_SUCCESS;
});

template <class Request, class Answer>
Handler TopRank() {
    return Handler([](Session&, const Request& asked, Answer& answer) {
        answer = {{asked.versusType, asked.recordType}};
        return S_SUCCESS;
    });
}
const Handler players[] = {TopRank<R_VERSUS_PLAYER_PITCHER_TOP_RANK, A_VERSUS_PLAYER_PITCHER_TOP_RANK>(),
                           TopRank<R_VERSUS_PLAYER_BATTER_TOP_RANK, A_VERSUS_PLAYER_BATTER_TOP_RANK>()};
const Handler clubs = Always<R_VERSUS_USER_LINEUP, A_VERSUS_USER_LINEUP>(E_MYCLUB_NEED_CREATE);
const Handler cardRecord([](Session& player, const R_MYCLUB_CARD_RECORD_VERSUS& asked,
                            A_MYCLUB_CARD_RECORD_VERSUS& answer) {
    answer.isPitcher = Cards::Find(player, asked.cardUID).isPitcher();
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
