/*
 * Takes the service's two answers about goals and passes those that succeeded on to
 * PlayMissionPresenter.
 */
#include "match/missions/PlayMissionPresenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"

// A match isn't disturbed by their failures.
RECEIVE(A_MISSION_INGAME_LIST) {
    Net::A_MISSION_INGAME_LIST answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    if (result.isOK()) PlayMissionPresenter::OnSucceedList(answer);
    return result;
}

// An update that failed isn't counted among the answers a claim waits for.
RECEIVE(A_MISSION_INGAME_UPDATE) {
    Net::A_MISSION_INGAME_UPDATE answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    if (result.isOK()) PlayMissionPresenter::OnSucceedUpdate(answer);
    return result;
}
