#pragma once
#include "net/wire/Fields.h"

// A small game for tests: players write notes, and tell others of them. Their ids are some that nothing else uses.
inline constexpr auto notesTable = "CREATE TABLE test_note (account INTEGER, text TEXT)";

struct Enter {
    int32_t account = 0;
    PACKET(Net::PROTOCOL_TYPE::N_MYCLUB_OVERALL_SYNC, account)
};
struct NoteRequest {
    std::string text;
    int32_t tell = 0;  // another player
    PACKET(Net::PROTOCOL_TYPE::R_CHAMP_USER_MYCLUB_INFO, text, tell)
};
struct NoteAnswer {
    std::vector<std::string> texts;
    PACKET(Net::PROTOCOL_TYPE::A_CHAMP_USER_MYCLUB_INFO, texts)
};
struct NoteEvent {
    std::string text;
    PACKET(Net::PROTOCOL_TYPE::E_BROADCAST_NOTICE, text)
};
