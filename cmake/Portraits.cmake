# Paints the pictures of figures again when a file has changed of which figures are made. A change of the program alone does
# not paint them again: remove the folder to do so.
function(portraits)
  set(folder ${CMAKE_BINARY_DIR}/content/Portraits)
  foreach(kind Animators Backpacks Build Clips Companions Drivers Enemy Figures Fish Hats Map Materials Open_scene Outfits Palettes
      Pets Players Portraits Scenery Shapes Ships Textures/Faces Weapons Wings)
    list(APPEND patterns ${CMAKE_SOURCE_DIR}/content/${kind}/*)
  endforeach()
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${patterns})
  # The graphics driver does not free all its memory, which the `asan` preset would take for our fault.
  add_custom_command(OUTPUT ${folder}/all
    COMMAND ${CMAKE_COMMAND} -E env ASAN_OPTIONS=detect_leaks=0 $<TARGET_FILE:portrait-painter> ${folder}
    COMMAND ${CMAKE_COMMAND} -E touch ${folder}/all
    DEPENDS ${sources} COMMENT "Portraits" VERBATIM)
  add_custom_target(portraits DEPENDS ${folder}/all)
  foreach(program ${ARGN})
    add_dependencies(${program} portraits)
  endforeach()
endfunction()
