/*
 * Follows a request from Net::Request to its answer against a real service on this machine, and
 * turns results into text for the player. A request locks its packet id until the answer has
 * arrived or the connection is given up, and the callback registered in SetUp collects the outcome
 * in results. Nothing moves by itself: Until serves the service and runs a frame of the game in
 * turn, so a test that calls neither sees no answer.
 */
#include "net/Request.h"

#include <thread>

#include "foundation/AppString.h"
#include "foundation/tables/ServerAlertStringTBL.h"
#include "foundation/tables/TableReader.h"
#include "net/NetScreens.h"
#include "net/PacketChecker.h"
#include "runtime/base/Clock.h"
#include "tests/net/Service.h"
#include "tests/service/Notes.h"
#include "texts/AppStringTBL.h"

using enum SERVER_TYPE;
using Net::Result;

namespace {
struct Request : WithService {
    std::vector<Result> results;
    NoteAnswer answer;

    void SetUp() override {
        WithService::SetUp();
        store.Run(notesTable);
        UsePort(0);
        net.UpdateAddress(GSERVER, "127.0.0.1", server->Listen(GSERVER));
        net.RegistRecvCallback(SERVER_TYPE::GSERVER, [this](uint16_t id, PacketRead& packet) {
            if (id == NoteAnswer::id) results.push_back(Net::Answer(packet, answer));
        });
        Connect(GSERVER);
        ASSERT_TRUE(Until([&] { return !connects.empty(); }));
        Net::Send(Enter{5});
        // The ticket comes as the reply to Enter, so the tests begin with a player who has been
        // let in.
        ASSERT_TRUE(Until([&] { return net.FindTicket(GSERVER); }));
    }
};
}  // namespace

TEST_F(Request, WaitsForItsAnswerOnlyOnceAtATime) {
    EXPECT_EQ(Net::Request(NoteRequest{"one"}), Result::OK());
    // The lock goes by packet id and not by content, so another text is refused as well. The
    // answer lifts it, and the third request below goes out.
    EXPECT_EQ(Net::Request(NoteRequest{"twice"}), Result::Locked());
    ASSERT_TRUE(Until([&] { return results.size() == 1; }));
    EXPECT_TRUE(results[0].isOK());
    EXPECT_EQ(answer.texts, (std::vector<std::string>{"one"}));

    EXPECT_EQ(Net::Request(NoteRequest{"refuse"}), Result::OK());
    ASSERT_TRUE(Until([&] { return results.size() == 2; }));
    EXPECT_EQ(results[1].returnCode(), Net::ReturnCode::E_STRING_EXISTS_SLANG);
    EXPECT_EQ(answer.texts.size(), 1u) << "a refusal changes nothing";
}

TEST_F(Request, ThatCannotBeSentLeavesNothingLocked) {
    // 40,000 letters are 80,000 bytes in UTF-16, too many for the 16-bit length of a text, so the
    // packet fails before it is sent.
    EXPECT_EQ(Net::Request(NoteRequest{std::string(40'000, 'a')}), Result::Failed());
    EXPECT_FALSE(Packet::IsLock(NoteRequest::id));
}

TEST_F(Request, IsPendingUntilItsAnswerHasArrived) {
    Net::Request(NoteRequest{"one"});
    EXPECT_EQ(Pending::Count(), 0) << "not on its way yet";
    while (!Pending::Count()) Stage::Frame(0.02);
    // Pending::Wait blocks this thread, so another one has to serve meanwhile. The wait takes the
    // answer in but does not run the callback; that is left to the next frame.
    std::jthread service([&] { server->Serve(1000); });
    Pending::Wait();
    service.join();  // one thread at a time serves
    EXPECT_EQ(Pending::Count(), 0);
    EXPECT_TRUE(results.empty()) << "it waits for the next step";
    EXPECT_TRUE(Until([&] { return results.size() == 1; }));
}

TEST_F(Request, EndsItsConnectionWhenTheAnswerIsLongOverdue) {
    int timesTold = 0;
    NetScreens::lost = [&](auto&) { ++timesTold; };
    Clock::DriveByFrames(Clock::UtcNow());
    Net::Request(NoteRequest{"pay"});
    auto seconds = [](int count) {
        // With the clock driven by frames, 60 of them make a second, whatever step they are given.
        // Nobody serves here, so the request stays unanswered: still locked after 28 seconds,
        // given up by 32.
        for (int i = 0; i < count * 60; ++i) Stage::Frame(0);
    };
    seconds(28);
    EXPECT_TRUE(Packet::IsLock(NoteRequest::id));
    seconds(4);
    EXPECT_FALSE(Packet::IsLock(NoteRequest::id));
    EXPECT_EQ(timesTold, 1) << "or he would ask again, and pay twice";
    // The handler refers to timesTold, a local of this test, and must not outlast it.
    NetScreens::lost = [](auto&) {};
}

TEST(Result, TellsThePlayerWhatItCan) {
    AppString::Initialize();
    ASSERT_TRUE(AppString::Initialize());
    std::string sorry = AppString::GetString(Texts::thatDidNotWork);
    ASSERT_NE(sorry, "");
    TableReader alerts("alerts", "10103,That name isn't allowed.,0\n");
    ServerAlertStringTBL::Inst().Load(alerts);
    auto read = [](std::initializer_list<uint8_t> bytes, SERVER_TYPE server, uint16_t id) {
        PacketRead packet(ByteView(bytes.begin(), bytes.size()), id, +server);
        return Result(packet);
    };
    // Codes come low byte first: 0x77, 0x27 is 0x2777 = 10103, which the table above has a text
    // for. Without one the player gets the general apology with the names of protocol and code, or
    // bare numbers where there is no name. 0x270F = 9999 still counts as good, 0x2710 = 10000 does
    // not.
    struct {
        Result result;
        std::string text;
        bool good;
    } cases[] = {
        {read({0x77, 0x27}, GSERVER, 20001), "That name isn't allowed.", false},
        {read({0x10, 0x27}, GSERVER, 20001), sorry + "\n( PROTOCOL_TYPE.A_ACCOUNT_LOGIN :: SE_UNKNOWN )", false},
        {read({0x74, 0x27}, ASERVER, 10002), sorry + "\n( PROTOCOL_TYPE_AX.A_USER_JOIN :: S10100 )", false},
        {read({0x0F, 0x27}, GSERVER, 10001), sorry + "\n( PROTOCOL_TYPE.10001 :: S9999 )", true},
        {Result::Locked(), "That request is still on its way. ( C65534 )", false},
        {Result("PROTOCOL_TYPE.X", 0xFFFF), sorry + "\n( PROTOCOL_TYPE.X :: C65535 )", false},
    };
    for (auto& [result, text, good] : cases) {
        EXPECT_EQ(result.GetMessage(), text);
        EXPECT_EQ(result.isOK(), good) << text;
    }
    EXPECT_EQ(Result::Failed().ToString(), "0/65535");
    ServerAlertStringTBL::Inst().Destroy();
    AppString::Destroy();
}
