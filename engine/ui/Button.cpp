#include "engine/ui/Button.h"

#include "engine/scene/Class.h"
#include "engine/ui/Pointers.h"

const Class Button::description =
    Class::of<Button, Control>("Button")
        .field("clicked", &Button::clicked)
        .operation("click", &Button::click);

void Button::click() {
  if (isInteractable()) clicked.emit();
}
