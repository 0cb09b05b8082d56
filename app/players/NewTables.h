// A server that sends new tables whenever it likes.
#pragma once

namespace NewTables {

void arrive();  // one of them, without some of its rows

}  // namespace NewTables
