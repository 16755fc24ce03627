#include "protocol/championship/Officials.h"

#include "net/Request.h"
#include "protocol/championship/ChampionshipRecords.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_OFFICIAL_INFO() { return Request(R_CHAMP_OFFICIAL_INFO()); }
Result OnSend_R_CHAMP_OFFICIAL_JOIN(int officialID, int teamTID, const Shared<Roster>& roster) {
    return Request(R_CHAMP_OFFICIAL_JOIN{officialID, teamTID, LineupOf(roster)});
}
Result OnSend_R_CHAMP_OFFICIAL_ENTER() { return Request(R_CHAMP_OFFICIAL_ENTER()); }

Result OnSend_R_CHAMP_PRELIMINARY_INFO(int count) { return Request(R_CHAMP_PRELIMINARY_INFO{count}); }
Result OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_TOP(int officialID, int count) {
    return Request(R_CHAMP_PRELIMINARY_INFO_RANK_TOP{.officialID = officialID, .count = count});
}
Result OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_MY(int officialID, int count) {
    return Request(R_CHAMP_PRELIMINARY_INFO_RANK_MY{officialID, count});
}
Result OnSend_R_CHAMP_PRELIMINARY_RESULT() { return Request(R_CHAMP_PRELIMINARY_RESULT()); }
Result OnSend_R_CHAMP_PRELIMINARY_Q_JOIN() { return Request(R_CHAMP_PRELIMINARY_Q_JOIN()); }
Result OnSend_R_CHAMP_PRELIMINARY_Q_CANCEL() { return Request(R_CHAMP_PRELIMINARY_Q_CANCEL()); }
Result OnSend_R_CHAMP_PRELIMINARY_MATCH_CONTINUE() { return Request(R_CHAMP_PRELIMINARY_MATCH_CONTINUE()); }
Result OnSend_R_CHAMP_PRELIMINARY_MATCH_COUNT() { return Request(R_CHAMP_PRELIMINARY_MATCH_COUNT()); }

Result OnSend_R_CHAMP_OFFICIAL_DETAILINFO_REWARD(int officialID) {
    return Request(R_CHAMP_OFFICIAL_DETAILINFO_REWARD{officialID});
}
Result OnSend_R_CHAMP_OFFICIAL_DETAILINFO_RULE(int officialID) {
    return Request(R_CHAMP_OFFICIAL_DETAILINFO_RULE{officialID});
}
Result OnSend_R_CHAMP_RECORD_OFFICIAL_CHAMPION(int first, int count) {
    return Request(R_CHAMP_RECORD_OFFICIAL_CHAMPION{first, count});
}
}  // namespace Net::GProtocol
