/*
 * Once created, it fills two lists of offsets, ahead and behind.
 */
#include "game/enemies/fields/EnemyPathCreater.h"

#include "engine/scene/Class.h"

const Class EnemyPathCreater::description =
    Class::of<EnemyPathCreater>("EnemyPathCreater")
        .FIELDS(EnemyPathCreater, startDistance, rowDis, roadWidth, columnDis, pathCount);

void EnemyPathCreater::onCreated() {
  instance = this;
  int toOneSide = int(roadWidth / 2 / columnDis), inRow = 2 * toOneSide + 1;
  for (int i = 0; i < pathCount; ++i) {
    // With roadWidth 4 and columnDis 1 a row holds 5 places, across at 0, -1, 1, -2, 2; place 5
    // opens the next row.
    int place = i % inRow, column = (place + 1) / 2;
    float across = columnDis * column * (place % 2 ? -1 : 1);
    float along = startDistance + rowDis * (i / inRow);
    frontPath.emplace_back(across, along);
    backPath.emplace_back(across, -along);
  }
}
