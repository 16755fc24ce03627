// The market and the watch list, with answers as the service gives them.
#include "club/market/auction/search/AuctionSearchInfo.h"
#include "net/Packet.h"
#include "protocol/packets/AuctionPackets.h"
#include "tests/club/InClub.h"
#include "ui/widgets/UnitFluidScrollUI.h"

OTHER_POPUPS(MyClubAuctionInterestBoxUI)

namespace {
using Net::AuctionListKind;
using namespace Net;

struct MarketScreens : InClub {
    void SetUp() override {
        InClub::SetUp();
        ASSERT_TRUE(Found());
    }
    // Until the service has told its own list.
    bool Open(Place place, uint16_t list) {
        return Visit(place) && Until([list] { return !Packet::IsLock(list); });
    }
    template <AuctionListKind kind>
    static Net::AUCTION_PAGE<kind> Page(int goods, int page = 1, int pages = 1) {
        Net::AUCTION_PAGE<kind> told;
        told.maxPage = pages;
        told.currPage = page;
        told.remainBidCount = 4;
        told.maxBidCount = 10;
        for (int i = 1; i <= goods; ++i) {
            auto& each = told.goods.emplace_back();
            each.tradeNo = i;
            each.cardTID = PlayerTBL::GetDatas()[size_t(i)].cardTID;
            each.startPrice = 1000 * i;
            each.remainSec = 3600;
        }
        return told;
    }
    static void Refuse(uint16_t answer, Net::ReturnCode why) {
        Bytes code;
        PacketWriter(code).WriteU16(+why);
        PacketRead packet(code, +answer, +SERVER_TYPE::GSERVER);
        DataGlobalProtocol::OnRecvMessage(answer, packet);
    }
    // In what is open over the screen, or on it.
    static void Tap(std::string_view path) {
        for (auto& button : Stage::All<Button>())
            if (button->isShown() && (button->object().name == path || button->object().parent()->name == path))
                return button->Click();
        FAIL() << "no button " << path;
    }
    static void Type(std::string_view text) {
        Touches::Text(text);
        Touches::Key("Return");
    }
};
}  // namespace

TEST_F(MarketScreens, ASearchThatFindsNobodyNeedsNoService) {
    ASSERT_TRUE(Open(Place::AuctionRecruit, R_AUCTION_DEFAULT_LIST::id));
    Hear(Net::A_AUCTION_DEFAULT_LIST{Page<AuctionListKind::Front>(3, 2, 3)});
    Frames(1);
    for (auto* text : {"4/10", "2/3", "3,000"}) EXPECT_TRUE(Shows(text)) << text;
    Tap("History");
    Type("nobody at all");
    EXPECT_TRUE(Shows("Nobody like that is for sale"));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::Waiting));
}

TEST_F(MarketScreens, AMarketThatIsRefusedCanBeAskedAgain) {
    ASSERT_TRUE(Visit(Place::MainMenu));
    scene()->ChangeSubScene(Place::AuctionRecruit);
    EXPECT_FALSE(Shows("Refresh"));
    Refuse(A_AUCTION_DEFAULT_LIST::id, Net::ReturnCode::E_AUCTION_SERVER_IS_LOADING);
    EXPECT_TRUE(Shows("Refresh"));
}

TEST_F(MarketScreens, TheWatchListTellsWhyItIsEmpty) {
    ASSERT_TRUE(Open(Place::AuctionInterest, R_AUCTION_FAVORITE_SEARCH::id));
    Hear(Net::A_AUCTION_FAVORITE_SEARCH{Page<AuctionListKind::Found>(0)});
    Frames(1);
    EXPECT_TRUE(Shows("You follow nobody yet"));
    Tap("History");
    EXPECT_FALSE(
        MainUI::GetUI(UI::MyClubAuctionInterestBoxUI)->object().FindBelow("Search")->Get<Button>()->isInteractable());
    Hear(Net::A_AUCTION_FAVORITE_PLAYER_ADD{PlayerTBL::GetDatas()[1].cardTID});
    Hear(Net::A_AUCTION_FAVORITE_SEARCH{Page<AuctionListKind::Found>(0)});
    Frames(1);
    EXPECT_TRUE(Shows("None of them is for sale"));
}
