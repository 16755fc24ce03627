#pragma once
#include "net/wire/Fields.h"

// A small game for tests: players write notes, and tell others of them.
inline constexpr auto notesTable = "CREATE TABLE test_note (account INTEGER, text TEXT)";

struct Enter {
    int32_t account = 0;
    PACKET(Net::PROTOCOL_TYPE_CHX::N_CHAMP_TEST_FORCE_REGIST, account)
};
struct NoteRequest {
    std::string text;
    int32_t tell = 0;  // another player
    PACKET(Net::PROTOCOL_TYPE_CHX::R_CHAMP_TEST, text, tell)
};
struct NoteAnswer {
    std::vector<std::string> texts;
    PACKET(Net::PROTOCOL_TYPE_CHX::A_CHAMP_TEST, texts)
};
struct NoteEvent {
    std::string text;
    PACKET(Net::PROTOCOL_TYPE_CHX::E_CHAMP_JOIN, text)
};
