#include "facts/lobby/AdvertisingTables.h"
#include "facts/lobby/AdvertisingType.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "service/market/Scouting.h"
#include "service/missions/Missions.h"
#include "service/season/Wages.h"
#include "service/server/Daily.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"

namespace Service {
namespace {
const Schema views("advert",
                   {"CREATE TABLE IF NOT EXISTS advert (account INTEGER, contents INTEGER, day INTEGER NOT NULL,"
                    " views INTEGER NOT NULL, seen INTEGER NOT NULL, PRIMARY KEY (account, contents)) WITHOUT ROWID",
                    "ALTER TABLE advert DROP COLUMN day; ALTER TABLE advert DROP COLUMN views"});

struct Views {
    int today = 0;
    int64_t last = 0;  // in Unix time
};
Views ViewsOf(Session& player, int contents) {
    const int today = Daily::Count(player.store(), player.account, Daily::Thing::Video, contents);
    if (!today) return {};
    return {today, *player.store().Value<int64_t>("SELECT seen FROM advert WHERE account = ? AND contents = ?",
                                                  player.account, contents)};
}

int SecondsToNext(const AdvertisingSettingData& setting, const Views& views) {
    if (views.today >= setting.numberAdsViewed) return Day::SecondsLeft();
    return int(std::max<int64_t>(0, views.last + setting.watingTime - Day::UnixNow()));
}

// Another reward each day.
const AdvertisingEffectRewardData& TodaysReward(int contents) {
    auto rewards = AdvertisingEffectRewardTBL::GetDatas(contents);
    return rewards[size_t(Day::Today()) % rewards.size()];
}

bool isOffered(int contents) {
    auto place = AdvertisingContentsTBL::GetData(contents);
    return place && place->onOff && !AdvertisingEffectRewardTBL::GetDatas(contents).empty();
}

Net::ADVERTISEMENT Offer(Session& player, const AdvertisingSettingData& setting) {
    Views views = ViewsOf(player, setting.contentsTID);
    return {.gameIndex = int32_t(player.account),
            .contentsTID = setting.contentsTID,
            .viewCount = uint8_t(views.today),
            .effectTID = TodaysReward(setting.contentsTID).advertisingEffectTID,
            .lastUpdate = DateTime::FromUnix(double(views.last)).toLocal(),
            .expireTime = SecondsToNext(setting, views)};
}

void Give(Session& player, const AdvertisingEffectRewardData& gift) {
    if (gift.contentsTID == +Advertising::AdvertisingType::Scout) {
        Scouting::Renew(player);
        return void(player.Send(Net::Outcome<Net::E_ADVERTISEMENT_REWARD_TYPE_3>()));
    }
    if (gift.contentsTID != +Advertising::AdvertisingType::Season) {
        Mail::Send(player, Mail::From::Sponsors, gift.rewardID, gift.rewardValue);
        return void(player.Send(Net::Outcome<Net::E_ADVERTISEMENT_REWARD_TYPE_2>()));
    }
    Season::AddGames(player, gift.effectValue);
    Net::Outcome<Net::E_ADVERTISEMENT_REWARD_TYPE_1> counts;
    counts.event.gameCount = uint8_t(Season::PaidGames(player));
    counts.event.addGameCount = uint8_t(Season::AddedGames(player));
    player.Send(counts);
}

const Handler listAdvertisements([](Session& player, const Net::R_ADVERTISEMENT_LIST&,
                                    Net::A_ADVERTISEMENT_LIST& answer) {
    for (auto& setting : AdvertisingSettingTBL::GetDatas())
        if (isOffered(setting.contentsTID)) answer.offers.push_back(Offer(player, setting));
    return S_SUCCESS;
});

// Nobody can prove that he watched, but no more is given than was offered.
const Handler rewardForWatching([](Session& player, const Net::R_ADVERTISEMENT_REWARD& asked,
                                   Net::A_ADVERTISEMENT_REWARD& answer) {
    auto setting = AdvertisingSettingTBL::GetData(asked.contentsID);
    if (!setting || !isOffered(asked.contentsID)) return E_UNKNOWN;
    Views views = ViewsOf(player, asked.contentsID);
    if (SecondsToNext(*setting, views) > 0) return E_UNKNOWN;
    player.store().Run("INSERT OR REPLACE INTO advert (account, contents, seen) VALUES (?, ?, unixepoch())",
                       player.account, asked.contentsID);
    Daily::Add(player.store(), player.account, Daily::Thing::Video, asked.contentsID);
    Give(player, TodaysReward(asked.contentsID));
    answer.offers = {Offer(player, *setting)};
    Missions::Count(player, MissionType::WatchVideo);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
