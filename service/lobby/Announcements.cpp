#include "service/lobby/Announcements.h"

#include "cards/tables/PlayerTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "runtime/base/Random.h"
#include "service/account/Names.h"
#include "service/neighbours/Lives.h"
#include "service/server/Day.h"
#include "service/server/Server.h"

namespace Service {
namespace {
constexpr int awards = 2;  // the group of the greatest cards

Net::E_BROADCAST_MESSAGE ToMessage(Store& store, int64_t account, CardNews news, int cardTID, int64_t figure) {
    const bool isLevel = news == CardNews::Enhanced;
    return {.broadcastType = int(news),
            .name = Names::Of(store, account),
            .cardTID = cardTID,
            .count = isLevel ? int(figure) : 0,
            .amount = isLevel ? 0 : figure};
}

const std::vector<int>& GreatCards() {
    static const auto cards = [] {
        std::vector<int> great;
        for (auto& design : PlayerTBL::GetDatas())
            if (design.cardGroupTID == awards) great.push_back(design.cardTID);
        return great;
    }();
    return cards;
}

// Each of these times one of those who are there has a great card. What they buy and sell, the market tells.
class LuckOfNeighbours : public Ongoing {
public:
    explicit LuckOfNeighbours(Server& server) : server(server), told(Latest()) {}

    void EverySecond() override {
        if (std::exchange(told, Latest()) == Latest()) return;
        if (auto news = News()) server.SendAll(*news);
    }
    std::optional<Net::E_BROADCAST_MESSAGE> News() const {
        constexpr std::array kinds{CardNews::OutOfAPack, CardNews::OutOfAPack, CardNews::Signed, CardNews::TradedFor,
                                   CardNews::Enhanced};
        constexpr int lowestLevel = 3, highestLevel = 6;
        Random luck(uint64_t(Latest()), "luck of neighbours");
        auto any = [&](auto& list) { return list[size_t(luck.Int(0, int(std::size(list))))]; };
        const auto people = Neighbours::Online(Latest() * seconds);
        const int who = any(people), card = any(GreatCards());
        const auto news = ToMessage(server.store, who, any(kinds), card, luck.Int(lowestLevel, highestLevel));
        return news.name.empty() ? std::nullopt : std::optional(news);  // before they have moved in
    }

private:
    static constexpr int64_t seconds = 8 * 60;
    static int64_t Latest() { return Day::UnixNow() / seconds; }

    Server& server;
    int64_t told;
};
}  // namespace

void AnnounceCard(Session& player, CardNews news, int cardTID, int64_t figure) {
    AnnounceCard(player.server, player.account, news, cardTID, figure);
}

void AnnounceCard(Server& server, int64_t account, CardNews news, int cardTID, int64_t figure) {
    if (PlayerTBL::GetData(cardTID)->cardGroupTID == awards)
        server.SendAll(ToMessage(server.store, account, news, cardTID, figure));
}

void HearOfNeighbours(Session& player) {
    if (auto news = player.server.The<LuckOfNeighbours>().News()) player.Send(*news);
}
}  // namespace Service
