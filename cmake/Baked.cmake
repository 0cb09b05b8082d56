# Paints the sprites and textures and renders the sounds again when one of their descriptions has changed. As with portraits, a change of
# the program alone does not: remove the folder "content" beside the programs to do so.
function(baked)
  set(folder ${CMAKE_BINARY_DIR}/content)
  file(GLOB atlases CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/UI/Atals/*.xml)
  file(GLOB_RECURSE pictures CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/Textures/*.picture)
  file(GLOB_RECURSE sounds CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/Audios/*.sound)
  # Files that are renamed or removed are no newer than what was made of them, but then this list is.
  set(names ${CMAKE_BINARY_DIR}/CMakeFiles/baked.txt)
  file(CONFIGURE OUTPUT ${names} CONTENT "${atlases};${pictures};${sounds}")
  add_custom_command(OUTPUT ${folder}/Sprites/all
    COMMAND asset-baker sprites ${folder} COMMAND ${CMAKE_COMMAND} -E touch ${folder}/Sprites/all
    DEPENDS ${names} ${atlases} ${folder}/Portraits/all COMMENT "Sprites" VERBATIM)
  add_custom_command(OUTPUT ${folder}/Textures/all
    COMMAND asset-baker textures ${folder} COMMAND ${CMAKE_COMMAND} -E touch ${folder}/Textures/all
    DEPENDS ${names} ${pictures} COMMENT "Textures" VERBATIM)
  add_custom_command(OUTPUT ${folder}/Audios/waves
    COMMAND asset-baker sounds ${folder} COMMAND ${CMAKE_COMMAND} -E touch ${folder}/Audios/waves
    DEPENDS ${names} ${sounds} COMMENT "Sounds" VERBATIM)
  add_custom_target(baked DEPENDS ${folder}/Sprites/all ${folder}/Textures/all ${folder}/Audios/waves)
  foreach(program ${ARGN})
    add_dependencies(${program} baked)
  endforeach()
endfunction()
