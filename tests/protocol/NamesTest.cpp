#include "protocol/account/Names.h"

#include "account/UserSettingDefineTBL.h"
#include "protocol/packets/NamePackets.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
struct Names : WithPlayer {
    Net::ReturnCode Change(const std::string& name) {
        OnSend_R_ACCOUNT_CHANGE_NAME(name);
        return Code(A_ACCOUNT_CHANGE_NAME::id);
    }
};
}  // namespace

TEST_F(Names, TheFirstChangeIsFreeAndTheNextIsPaid) {
    ASSERT_TRUE(Enter());
    auto& user = UserInfo::Inst();
    EXPECT_EQ(Change("Slugger"), S_SUCCESS);
    int64_t before = user.accountMoney.GetValue(MoneyType::Cash);
    EXPECT_EQ(Change("홈런왕"), S_SUCCESS);
    EXPECT_EQ(user.account.accountName, "홈런왕");
    EXPECT_EQ(user.nameChangeCount, 2);
    int price = UserSettingDefineTBL::GetData(UserSettingDefineData::NameChangeNeedValue);
    EXPECT_GT(price, 0);
    EXPECT_EQ(user.accountMoney.GetValue(MoneyType::Cash), before - price);

    store.Run("UPDATE wallet SET amount = 0");
    EXPECT_EQ(Change("Pauper"), E_GAMEMONEY_NOT_ENOUGH_CASH);
    EXPECT_EQ(user.account.accountName, "홈런왕");
    EXPECT_EQ(store.Value<std::string>("SELECT name FROM account"), "홈런왕");
}

TEST_F(Names, SomeNamesAreRefused) {
    ASSERT_TRUE(Enter());
    store.Run("INSERT INTO account (login, token, name) VALUES ('lee', 'x', 'Slugger')");
    store.Run("INSERT INTO reservedName (name, code) VALUES ('Legend', 'abcd-efgh-ijkl-mnop')");
    for (auto& [name, code] :
         std::vector<std::pair<std::string, Net::ReturnCode>>{{"abc", E_STRING_INVALID_LENGTH},
                                                              {std::string(10000, 'a'), E_STRING_INVALID_LENGTH},
                                                              {"x');DROP--", E_STRING_INVALID},
                                                              {"../../etc", E_STRING_INVALID},
                                                              {"xSHITx", E_STRING_EXISTS_SLANG},
                                                              {"sLUGGER", E_ACCOUNT_DUPLICATED_NAME},
                                                              {"Legend", E_NICK_NAME_IS_RESERVED},
                                                              {"Player1", E_STRING_IS_SAME_NAME},
                                                              {"Rookie", S_SUCCESS}}) {
        OnSend_R_ACCOUNT_NAMECHECK(name);
        EXPECT_EQ(Code(A_ACCOUNT_NAMECHECK::id), code) << name.substr(0, 20);
        EXPECT_EQ(Change(name), code) << name.substr(0, 20);
    }
}

TEST_F(Names, AReservedNameGoesToWhoKnowsItsCode) {
    ASSERT_TRUE(Enter());
    store.Run("INSERT INTO reservedName (name, code) VALUES ('Legend', 'abcd-efgh-ijkl-mnop')");
    auto claim = [&](const std::string& code, const std::string& name) {
        DataGlobalProtocol::OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME(code, name);
        return Code(A_ACCOUNT_RESERVED_CHANGE_NAME::id);
    };
    EXPECT_EQ(claim("", "Legend"), E_NOT_FOUND_RESERVATION_CODE);
    EXPECT_EQ(claim("ABCDEFGH-IJKLMNOP", "Other"), E_IS_NOT_ACCOUNT_NAME_MATCHED);
    EXPECT_EQ(claim("ABCDEFGH-IJKLMNOP", "legend"), S_SUCCESS);
    EXPECT_EQ(UserInfo::Inst().account.accountName, "Legend");
    EXPECT_EQ(claim("ABCDEFGH-IJKLMNOP", "Legend"), E_ALREADY_USE_CODE);
}
