# Pictures of figures, painted anew when anything that a figure is made of has changed. The painter itself changes with
# every line of the program, but seldom what it paints: remove the folder to have all made again.
function(portraits)
  set(folder ${CMAKE_BINARY_DIR}/content/Portraits)
  foreach(kind Animators Clips Enemy Figures Materials Palettes Pets Players Portraits Shapes Textures/Faces Weapons Wings)
    list(APPEND patterns ${CMAKE_SOURCE_DIR}/content/${kind}/*)
  endforeach()
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${patterns})
  add_custom_command(OUTPUT ${folder}/all COMMAND portrait-painter ${folder} COMMAND ${CMAKE_COMMAND} -E touch ${folder}/all
    DEPENDS ${sources} COMMENT "Portraits" VERBATIM)
  add_custom_target(portraits DEPENDS ${folder}/all)
  foreach(program ${ARGN})
    add_dependencies(${program} portraits)
  endforeach()
endfunction()
