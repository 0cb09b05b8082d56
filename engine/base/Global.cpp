/*
 * Renews each global along the linked list, the last constructed first.
 */
#include "engine/base/Global.h"

void Renewed::renewAll() {
  for (Renewed* global = s_first; global; global = global->m_next) global->renew();
}
