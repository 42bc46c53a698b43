-- The tables of game.db: every table that the game reads, with its columns in the order that the game relies on.
--
-- Types count. The game reads each column as one type and converts nothing: where it expects a real, a whole number gives 0,
-- and the other way round. With the types below plain values come out right (5 in a REAL column is kept as 5.0); only a
-- fraction in an INTEGER column still reads as 0. A NULL leaves the default: 0, an empty text, or what the comment says.
-- A row whose id is 0 is skipped. An id that comes twice ends the packing.
--
-- #n: the table is read by position, with "select *". The column must keep its place; its name is free unless a query uses it.
--
-- Words used below:
-- - string id, icon id, sound id, effect id, animation id, god id, boss id: a row of the table of that name. item type id:
--   item_type; skill id: boss_skills; section id: tollgate_section. Whole numbers, 0 for none.
-- - points: screen points, 640 x 1136 of them.
-- - reward text: records "kind,id,count" joined by "|", with a "|" at the end only where the column asks for it. Kinds:
--   1 diamonds, 2 gold, 3 action points, 4 honour, 5 energy, 30, 31 and 32: id is their icon (101, 100, 107, 112, 113, 151,
--   9105, 2003); 6 to 13, 15 and 16 items: id is the item type id; 14 random equipment: its icon is id / 100 + 2100.


-- Version, languages, texts, constants ----------------------------------------------------------------------------------------

-- The newest row counts: the one with the highest id.
CREATE TABLE version (
    id       INTEGER, -- 1 or more
    ver      TEXT,    -- version of the app, numbers joined by "."
    lan      INTEGER, -- language id at the first start
    location INTEGER, -- 0 live servers; any other value: a test server, and the login goes to this row's address
    IP       TEXT,    -- game server, dotted IPv4
    Port     INTEGER  -- game server
);

CREATE TABLE language (
    id          INTEGER, -- 2 must be English: ranks are then written 1st, 2nd, 3rd
    string_type TEXT,    -- column of string that holds its texts; the code tests for "eng" (support pages, date formats)
    file_path   TEXT,    -- not used
    icon        INTEGER, -- icon id of the flag
    dis         INTEGER  -- string id of its name
);

-- Every text that a player sees: one column for each language, named by language.string_type.
-- NULL is an empty text. A text may hold printf places (%d, %s) where its screen fills in values.
CREATE TABLE string (
    id  INTEGER, -- also the tag of a text in a layout, and the result code of a server answer
    eng TEXT,    -- English
    chs TEXT,    -- Chinese, simplified
    cht TEXT     -- Chinese, traditional
);

-- Tuning values, found by id. A constant uses one of the three value columns, some use two.
CREATE TABLE const (
    id        INTEGER,
    v_integer INTEGER,
    v_real    REAL,
    v_text    TEXT     -- lists: entries joined by "|", their fields by ","
);


-- Pictures, animations, sounds ------------------------------------------------------------------------------------------------

CREATE TABLE icon (
    id        INTEGER,
    file_name TEXT     -- picture below Icon/, with its ending
);

CREATE TABLE animation (
    id                INTEGER,
    `explain`         TEXT,    -- designer's note
    id_animation_type INTEGER, -- not used
    export_json       TEXT,    -- name N: skeleton Animation/N0.png, N0.plist and N.ExportJson, or sprite frame N.png
    lizi              TEXT,    -- particle file below Paticle/, the trail of a bullet; empty: none
    type              INTEGER  -- 1 sprite frame; any other value: skeleton
);

-- How bullets and planes look and sound. The key is (id_look_type, table_id).
CREATE TABLE look (
    id                  INTEGER, -- not 0; not used otherwise
    table_id            INTEGER, -- type 1: bullet_wave id; type 3: item type id of a fighter
    id_look_type        INTEGER, -- 1 bullets, 2 read but not used, 3 planes; rows of other types are skipped
    id_animation        INTEGER, -- animation id of the bullet or the hull; bullets with 15055, 15056 and 16028 are not pooled
    id_animation_fire   INTEGER, -- animation id of a laser's muzzle fire
    id_effect_hit       INTEGER, -- effect id where a bullet hits
    id_effect_explosion INTEGER, -- effect id of a dying plane or a cleared hostile bullet
    id_sound_open_fire  INTEGER, -- sound id, looping while the plane flies
    id_sound_explosion  INTEGER, -- sound id of a dying plane
    id_sound_hit        INTEGER  -- sound id of a hit
);

CREATE TABLE map (
    id            INTEGER, -- named by stage scripts
    json          TEXT,    -- layout of the background: Map/<json>.json must exist
    map_type      INTEGER, -- 2 may be drawn for the endless mode
    monster_sound INTEGER, -- sound id of the endless mode's music
    boss_sound    INTEGER  -- sound id of its boss music
);

CREATE TABLE sound (
    id            INTEGER,
    id_sound_type INTEGER, -- 1 music, 2 effect; others never play
    file          TEXT,    -- file below Sound/, with its ending; must exist
    time          REAL     -- seconds before a fight may play the effect again; 0 always
);

-- Effects shown once. The table must hold a row, or the game does not start.
CREATE TABLE effect (
    id           INTEGER,
    id_animation INTEGER, -- animation id; the skeleton plays its movement Stand
    x_offset     REAL,    -- points added to the place asked for
    y_offset     REAL,
    scale        REAL     -- 1 as drawn; 0 or NULL is invisible
);


-- Planes and items ------------------------------------------------------------------------------------------------------------

-- A fight reads no column of it, but each of the five plane tables must hold a row, or the game does not start.
CREATE TABLE plane (
    id                  INTEGER,
    name                INTEGER, -- string id
    damage_impact       INTEGER, -- damage of a collision
    id_animation        INTEGER, -- animation id of the hull
    id_effect_explosion INTEGER, -- effect id
    id_sound_open_fire  INTEGER, -- sound id
    id_sound_explosion  INTEGER, -- sound id
    id_weapon1st        INTEGER, -- plane_weapon1st id
    id_armor            INTEGER, -- plane_armor id
    id_weapon2nd        INTEGER, -- plane_weapon2nd id
    id_plane_wing1      INTEGER, -- plane_wing id
    id_plane_wing2      INTEGER  -- plane_wing id
);

CREATE TABLE plane_armor (
    id           INTEGER, -- item type id of the armour (slot 5)
    name         INTEGER, -- string id
    id_animation INTEGER  -- not used in a fight
);

-- The main weapon. The five bullet groups belong to the bullet levels 0 to 4.
CREATE TABLE plane_weapon1st (
    id                 INTEGER, -- item type id of the fighter (slot 3)
    name               INTEGER, -- string id
    id_animation       INTEGER, -- animation id
    id_bullet_normal   INTEGER, -- bullet_group id, level 0
    id_bullet_upgrade1 INTEGER,
    id_bullet_upgrade2 INTEGER,
    id_bullet_upgrade3 INTEGER,
    id_bullet_super    INTEGER, -- level 4, super mode
    normal_trajectory  INTEGER, -- bullets in a volley
    atk_interval       REAL,    -- seconds between volleys
    damage_impact      INTEGER  -- damage that the plane deals in a collision
);

CREATE TABLE plane_weapon2nd (
    id                 INTEGER, -- item type id of the turrets (slot 4)
    name               INTEGER, -- string id
    id_animation       INTEGER, -- animation id
    id_bullet_normal   INTEGER, -- bullet_group id, level 0
    id_bullet_upgrade1 INTEGER,
    id_bullet_upgrade2 INTEGER,
    id_bullet_upgrade3 INTEGER,
    id_bullet_super    INTEGER, -- level 4, super mode
    normal_trajectory  INTEGER, -- bullets in a volley
    atk_interval       REAL     -- seconds between volleys
);

-- Two rows for each wingman, left and right.
CREATE TABLE plane_wing (
    id                 INTEGER, -- item type id of the wingman (slot 6) x 10 + 1 left, + 2 right (shown mirrored)
    name               INTEGER, -- string id
    id_animation       INTEGER, -- animation id
    id_bullet_normal   INTEGER, -- bullet_group id, level 0
    id_bullet_upgrade1 INTEGER,
    id_bullet_upgrade2 INTEGER,
    id_bullet_upgrade3 INTEGER,
    id_bullet_super    INTEGER, -- level 4, super mode
    x_offset           REAL,    -- points from the hull
    y_offset           REAL,
    normal_trajectory  INTEGER, -- bullets in a volley
    atk_interval       REAL     -- seconds between volleys
);

-- Read twice: by name, and with "select *" by position. The second needs a text at #1, which the first never asks for, and the
-- types of #0 to #37 in this order.
CREATE TABLE item_type (
    id                INTEGER, -- #0: item type id. id / 100000 is the slot (3 fighter, 4 turrets, 5 armour, 6 wingman), id /
                               -- 1000 the series, the last digit the tier. 5000000 + god type: chip of that god. 120011 bomb
                               -- and 120012 random piece of the endless mode
    `explain`         TEXT,    -- #1: designer's note; may not be called name
    name              INTEGER, -- #2: string id
    id_item_type_type INTEGER, -- #3: resource type: 6 equipment, 7 plain material, 8 experience material, 10 endless prop,
                               -- 11 pilot, 13 god chip, 15 and 16 other materials
    quality           INTEGER, -- #4: 0 to 13: higher first in the backpack, frame on the god screen; 0 to 9: width of the
                               -- player's laser
    lev_limit         INTEGER, -- #5: highest level
    exp               INTEGER, -- #6: experience that a type 8 material gives
    cd                INTEGER, -- #7: not used
    skill             INTEGER, -- #8: item_skill id, 0 none; 304 marks the fighter that changes planes
    lock              INTEGER, -- #9: 1 or more shows the lock picture
    fold              INTEGER, -- #10: not used
    pointup_init      REAL,    -- #11: score multiplier at level 1; keep it 0: screens disagree on its unit
    pointup_growth    REAL,    -- #12: added by each level, 0.01 is 1 percent
    atk_init          REAL,    -- #13: attack at level 1 in texts; fights use dps_init
    atk_growth        REAL,    -- #14: added by each level
    hp_init           REAL,    -- #15: hit points at level 1
    hp_growth         REAL,    -- #16
    v_int             INTEGER, -- #17: pilot: captain id; endless prop: random_buff id; 120011: damage of the bomb
    v_real            REAL,    -- #18: 120011: more damage for each point of the fighter's attack
    star              INTEGER, -- #19: frame 0 white, 1 green, 2 blue, 3 purple, 4 orange; other values show no icon
    icon              INTEGER, -- #20: icon id
    dis               INTEGER, -- #21: string id of the description
    additional        INTEGER, -- #22: badge 1 to 3, 0 none
    sell_price        INTEGER, -- #23: at level 0
    sell_price_growth INTEGER, -- #24: added by each level
    type_dis          INTEGER, -- #25: string id of the type
    dps_init          REAL,    -- #26: attack at level 1
    dps_growth        REAL,    -- #27
    usebag            INTEGER, -- #28: not 0: takes room in the backpack
    in_section        TEXT,    -- #29: section ids of the stages that drop it, joined by ","
    rare_dis          INTEGER, -- #30: string id of the rarity
    defense           REAL,    -- #31
    defense_growth    REAL,    -- #32
    crit              REAL,    -- #33
    crit_growth       REAL,    -- #34
    toughness         REAL,    -- #35
    toughness_growth  REAL,    -- #36
    gurad_fighter     TEXT,    -- #37: not used
    formulation       TEXT     -- #38: what a god chip is exchanged for: at most 4 "item type id,count" joined by "|"
);

-- Skills of equipment. The ten values are REAL, ids and radius too.
CREATE TABLE item_skill (
    id                      INTEGER,
    name                    INTEGER, -- string id
    dis                     INTEGER, -- string id
    id_item_skill_type      INTEGER, -- 1 bullet level +1, 2 heal, 3 energy, 4 shield, 5 longer shield, 6 clear bullets nearby,
                                     -- 7 fire a bullet group, 8 clear all bullets, 9 longer super mode, 10 electromagnetic
                                     -- shield, 11 wingmen fire a bullet group, 12 king light, 13 nuke shield, 14 detached
                                     -- wingmen
    id_item_skill_condition INTEGER, -- 1 hurt, 2 every trigger seconds, 3 shield picked up, 4 super mode entered, 5 wingman
                                     -- blocked a bullet, 6 none (type 14). Never type 4 with 3, nor type 1 with 4: they would
                                     -- start themselves again
    maxlimit                REAL,    -- most that a heal or an energy gain gives
    recovery                REAL,    -- amount, or factor on the damage counted
    `trigger`               REAL,    -- seconds, condition 2
    duration                REAL,    -- seconds, types 4, 5, 10
    addtime                 REAL,    -- seconds, type 9
    addup                   REAL,    -- damage to count before it fires; type 13: more damage for each bullet nearby, per mille
    bullet                  REAL,    -- bullet_group id, types 7 and 11
    radius                  REAL,    -- points, types 6 and 13
    probability             REAL     -- 0 to 1, condition 1; 0 always
);

-- What turns a piece of equipment into the next tier.
CREATE TABLE advance_require (
    id            INTEGER, -- item type id of the piece
    level         INTEGER, -- level shown for the next tier
    advanced      INTEGER, -- item type id of the next tier
    cost_money    INTEGER, -- gold
    require_item1 INTEGER, -- item type id, 0 none
    item_num1     INTEGER,
    require_item2 INTEGER,
    item_num2     INTEGER,
    require_item3 INTEGER,
    item_num3     INTEGER,
    require_item4 INTEGER,
    item_num4     INTEGER,
    require_item5 INTEGER,
    item_num5     INTEGER
);

CREATE TABLE advance_exp (
    level INTEGER,
    exp   INTEGER  -- experience from this level to the next; the last level has no row
);

-- Pilots. Loaded; no screen reads these columns, nor the two tables that follow.
CREATE TABLE captain (
    id           INTEGER, -- named by item_type.v_int
    pro_type     INTEGER,
    property     REAL,
    property_up  REAL,
    exp          INTEGER,
    skill        INTEGER,
    skill_exp    INTEGER,
    lvup_cost    INTEGER,
    skillup_cost INTEGER
);

CREATE TABLE captain_exp (
    id   INTEGER,
    type INTEGER,
    lev  INTEGER,
    exp  INTEGER
);

CREATE TABLE captain_exchange (
    id         INTEGER,
    captain_id INTEGER,
    item_id    INTEGER,
    num        INTEGER
);


-- Fights: enemies, drops, damage ----------------------------------------------------------------------------------------------

CREATE TABLE enemy (
    id                   INTEGER, -- type 3: id mod 10000, types 4 and 10: id mod 10 is how many come (type 4 at most 5)
    name                 INTEGER, -- string id
    id_enemy_type        INTEGER, -- 1 normal, 2 boss, 3 missile, 4 meteorite, 5 aiming tower, 6 aircraft, 7 fire, 8 cloud,
                                  -- 9 fire stone, 10 moving missile, 11 tower, 12 fodder, 13 armoured fodder, 14 stealth,
                                  -- 15 shield; others are never created
    id_bullet_group      INTEGER, -- not used: the action rows say what is fired
    id_animation         INTEGER, -- animation id; type 8: a picture
    animation_action     TEXT,    -- not used
    id_effect_explosion  INTEGER, -- effect id; boss: 101 when below 1
    id_sound_explosion   INTEGER, -- sound id
    id_bonus_group       INTEGER, -- what it drops
    hp                   INTEGER, -- 1 or more
    damage_impact        INTEGER, -- damage of a collision with the plane
    score                INTEGER,
    x_offset             REAL,    -- where it starts, points from the middle; not for types 3, 4, 10
    y_offset             REAL,
    level                INTEGER, -- level of its bullets
    id_enemy_action      INTEGER, -- first row of its chain: enemy_action for types 1, 3, 4, 10, boss_action for the others
    enemy_quality        INTEGER, -- ability_despise.type
    v_integer1           INTEGER, -- types 3 and 10: not 0: they come one after the other
    v_float1             REAL,    -- types 3 and 10: seconds between two
    defense              REAL,
    defense_growth       REAL,    -- this and each other growth: added for each level of another player's boss
    crit                 REAL,
    crit_growth          REAL,
    toughness            REAL,
    toughness_growth     REAL,
    buff                 INTEGER, -- buff_type id put on a plane that it touches
    hp_growth            INTEGER,
    damage_impact_growth INTEGER,
    level_growth         INTEGER,
    mybuff               INTEGER, -- buff_type id that it puts on itself
    skill                TEXT     -- skill ids joined by "|"
);

-- Chains of enemy types 1, 3, 4 and 10.
CREATE TABLE enemy_action (
    id                 INTEGER,
    id_next            INTEGER, -- next row, 0 the end: the enemy leaves
    `action`           TEXT,    -- movement of the skeleton
    action_stage       INTEGER, -- 1 and 3 play once; 2 and 4 play action_play_time times, and a last row of stage 4 goes back
                                -- to the first of stage 2; 0 and 5 stop for good
    action_play_time   INTEGER,
    action_delay_time  REAL,    -- seconds of pause after the row
    `id bullet_group`  INTEGER, -- bullet_group id; the name holds a blank
    bullet_group_delay REAL     -- seconds before it fires
);

-- Chains of the other enemy types.
CREATE TABLE boss_action (
    id                INTEGER,
    id_next           INTEGER, -- next row, 0 stays on this one; an earlier row of the chain loops
    hold_time         INTEGER, -- how often a movement that does not loop is played
    `action`          TEXT,    -- movement of the skeleton; a boss opens fire when its "Begin" ends
    action_delay      REAL,    -- seconds of pause after the row
    id_bulletgroup    INTEGER, -- bullet_group id, takes the place of the one before; 0 none
    bulletgroup_delay REAL,    -- seconds before it fires
    id_boss_move      INTEGER, -- boss_move id, 0 none
    id_boss           INTEGER  -- enemy id of the next form of a boss that dies on this row, 0 none
);

CREATE TABLE boss_move (
    id         INTEGER,
    id_enemy   INTEGER, -- not used
    time       REAL,    -- seconds
    x_position INTEGER,
    y_position INTEGER
);

-- Enemies that a skill calls in.
CREATE TABLE enemy_group (
    id       INTEGER,
    type     INTEGER, -- group type, named by boss_skills.Enemy_group_id
    id_enemy TEXT,    -- enemy ids joined by "|", one is drawn
    delay    REAL     -- seconds after the call
);

-- How much each side may hurt the other, as parts of the victim's hit points, by how much the side that hits is the stronger
-- one: the player's force minus the stage's power, for the enemies' columns the other way round. Must hold a row.
CREATE TABLE ability_despise (
    id               INTEGER, -- not 0; not used otherwise
    type             INTEGER, -- enemy.enemy_quality that it is for
    dalta_lev        INTEGER, -- the row is for gaps up to this; the highest one also for all above
    usr_atk_mst_min  REAL,    -- player hits an enemy: least
    usr_atk_mst_max  REAL,    -- most
    mst_atk_min      REAL,    -- enemy hits the player
    mst_atk_max      REAL,
    usr_atk_boss_min REAL,    -- player hits a boss
    usr_atk_boss_max REAL,
    boss_atk_min     REAL,    -- boss hits the player
    boss_atk_max     REAL,
    skill            REAL     -- factor on the damage of status effects and on sprints by skill
);

-- Volleys of the player's weapons, by bullet level. One row for each weapon class that can be fired; no number of bullets may
-- be 0.
CREATE TABLE trajectory_interval (
    id                INTEGER, -- not 0; not used otherwise
    type              INTEGER, -- weapon class: bullet_data.id / 1000
    normal_trajectory INTEGER, -- bullets in a volley
    uplev1_trajectory INTEGER,
    uplev2_trajectory INTEGER,
    uplev3_trajectory INTEGER,
    crazy_trajectory  INTEGER, -- super mode
    normal_interval   REAL,    -- seconds between volleys
    uplev1_interval   REAL,
    uplev2_interval   REAL,
    uplev3_interval   REAL,
    crazy_interval    REAL     -- super mode
);

CREATE TABLE bonus_data (
    id               INTEGER,
    id_bonus_type    INTEGER, -- 1 coin, 2 super mode, 3 bullet upgrade, 4 shield, 5 rescue, 6 energy, 7 bomb (no effect),
                              -- 8 drop box, 9 electromagnetic shield, 10 king light, 11 skill; others never drop
    id_animation     INTEGER, -- animation id; the skeleton plays its movement Stand
    id_sound         INTEGER, -- sound id of the pick-up
    speed            INTEGER, -- points a second, above 0
    range_gravitate  INTEGER, -- points from which the plane picks it up
    range_spread_out INTEGER, -- points around the place of the drop, 1 or more
    v_integer1       INTEGER, -- type 1: number of coins; 11: skill id
    v_integer2       INTEGER, -- type 1: score; 4 and 9: seconds; 6: energy; 10: most charges held
    v_float1         REAL     -- type 5: part of the hit points healed, 0.5 is half
);

-- What an enemy drops: each of the first five by its own chance, and one of the second five by weight.
CREATE TABLE bonus_group (
    id          INTEGER, -- named by enemy.id_bonus_group; the code asks for 110, 111, 120, 401, 501, 801, 1001, 1101
    id_bonus0   INTEGER, -- bonus_data id, 0 none
    id_bonus1   INTEGER,
    id_bonus2   INTEGER,
    id_bonus3   INTEGER,
    id_bonus4   INTEGER,
    chance0     REAL,    -- 0 to 1
    chance1     REAL,
    chance2     REAL,
    chance3     REAL,
    chance4     REAL,
    id_bonusA_0 INTEGER, -- bonus_data id, 0 none
    id_bonusA_1 INTEGER,
    id_bonusA_2 INTEGER,
    id_bonusA_3 INTEGER,
    id_bonusA_4 INTEGER,
    chanceA_0   INTEGER, -- weight, 1 or more
    chanceA_1   INTEGER,
    chanceA_2   INTEGER,
    chanceA_3   INTEGER,
    chanceA_4   INTEGER
);


-- Bullets, skills, status effects ---------------------------------------------------------------------------------------------

-- A pattern of up to ten waves.
CREATE TABLE bullet_group (
    id                INTEGER,
    id_wave0          INTEGER, -- bullet_wave id, 0 none
    id_wave0_offset_x INTEGER, -- points added to the place of the shooter
    id_wave0_offset_y INTEGER,
    id_wave0_delay    REAL,    -- seconds before the wave's first shot
    id_wave1          INTEGER,
    id_wave1_offset_x INTEGER,
    id_wave1_offset_y INTEGER,
    id_wave1_delay    REAL,
    id_wave2          INTEGER,
    id_wave2_offset_x INTEGER,
    id_wave2_offset_y INTEGER,
    id_wave2_delay    REAL,
    id_wave3          INTEGER,
    id_wave3_offset_x INTEGER,
    id_wave3_offset_y INTEGER,
    id_wave3_delay    REAL,
    id_wave4          INTEGER,
    id_wave4_offset_x INTEGER,
    id_wave4_offset_y INTEGER,
    id_wave4_delay    REAL,
    id_wave5          INTEGER,
    id_wave5_offset_x INTEGER,
    id_wave5_offset_y INTEGER,
    id_wave5_delay    REAL,
    id_wave6          INTEGER,
    id_wave6_offset_x INTEGER,
    id_wave6_offset_y INTEGER,
    id_wave6_delay    REAL,
    id_wave7          INTEGER,
    id_wave7_offset_x INTEGER,
    id_wave7_offset_y INTEGER,
    id_wave7_delay    REAL,
    id_wave8          INTEGER,
    id_wave8_offset_x INTEGER,
    id_wave8_offset_y INTEGER,
    id_wave8_delay    REAL,
    id_wave9          INTEGER,
    id_wave9_offset_x INTEGER,
    id_wave9_offset_y INTEGER,
    id_wave9_delay    REAL
);

-- One kind of bullet of a pattern. Each needs a look row of type 1. The v_ columns change their meaning with id_bullet_type.
CREATE TABLE bullet_wave (
    id             INTEGER,
    id_bullet_type INTEGER, -- 1 straight, 2 homing, 3 missile, 4 penetrating, 5 aimed, 6 boomerang, 7 laser, 8 easing out,
                            -- 9 easing in, 10 delayed, 11 jumping, 12 aimed later, 13 swinging, 14 enemy laser, 15 shrapnel,
                            -- 16 spiral, 17 charging laser, 18 penetrating laser, 19 electric, 20 tower laser, 21 enemy homing,
                            -- 22 splashing, 23 blood-sucking; others never fire
    atk_init       REAL,    -- damage at level 1; NULL is 1
    atk_growth     REAL,    -- added by each level; NULL is 1
    v_integer1     INTEGER, -- 1: not 0 grows out of the gun; 4: 1 slows down inside an enemy; 6: 0 comes back, 1 flies on;
                            -- 7: 1 ignores defence; 11: x * 1000 + y of the jump; 13, 16: divisor of the time, not 0;
                            -- 14: animation id of the head; 15: points flown; 20: seconds; 21: degrees turned; 22: radius of
                            -- the splash; 23: healing, per mille of the damage
    v_integer2     INTEGER, -- 1: not 0 blinks and hurts only while bright; 11: number of jumps; 14: animation id of the tail;
                            -- 15: bullet_wave id of the splinters, of any kind, also 15; 22: effect id of the splash
    v_integer3     INTEGER, -- 1: 1 or 2 stops bullets of the other side, 2 dies of any hit
    v_integer4     INTEGER, -- 1: 1 is aimed at the plane when an enemy fires it
    v_integer5     INTEGER, -- 1: not 0 turns the picture by this angle instead of the flight's
    v_integer6     INTEGER, -- 1: 1 leaves a circle of damage (skill 10000090), 2 dragon
    v_float1       REAL,    -- 1: degrees of the second leg, 0 none; 4: points a second inside an enemy; 6: seconds outward;
                            -- 8, 9, 16: rate of the easing; 10: seconds waited; 11: seconds of the jump; 13: width of the
                            -- swing; 17: width of the beam; 21: points of a leg; 22: damage of the splash, per mille
    v_float2       REAL,    -- 1: degrees of the third leg, 0 none; 8, 9: points of the first leg; 11: height of the jump;
                            -- 13: rate of the easing; 16: points down
    v_float3       REAL,    -- 1: seconds of a leg, 0 flies to the edge; 16: points up
    v_float4       REAL,    -- 1: seconds after which the wave stops firing, 0 never
    v_float5       REAL,    -- not used
    v_float6       REAL,    -- not used
    create_type    INTEGER, -- 0 skeleton, 1 sprite frame; others are never seen
    buff           INTEGER  -- buff_type id put on whom it hits, 0 none
);

-- The shots of a wave: each row fires on its own.
CREATE TABLE bullet_data (
    id              INTEGER, -- player's weapons: weapon class * 1000 + bullet level * 100 + number, levels from 4 on are super
                             -- mode
    id_wave         INTEGER, -- bullet_wave id
    frequency       REAL,    -- seconds between two shots; laser: between two hits; NULL is 1
    delay           REAL,    -- seconds before the first shot, added to the wave's
    speed           INTEGER, -- points a second, not 0; NULL is 100
    angle_open_fire REAL,    -- degrees, 0 to the right, 90 up, -90 down
    x_offset        REAL,    -- points added to the place of the shooter
    y_offset        REAL
);

-- All skills of planes, gods and bosses. Read twice: by name in fights, and by position, with "select *", on the boss screens.
-- The second needs a text at #1, which the first never asks for, and whole numbers from #2 to #17; so num1, a text, stands
-- behind them.
CREATE TABLE boss_skills (
    id                   INTEGER, -- #0: skill id; the last two digits are its level. 100000000 + a god's skill id: the skill as
                                  -- a friend's god has it
    `explain`            TEXT,    -- #1: designer's note; may not be called name
    name                 INTEGER, -- #2: string id
    describe             INTEGER, -- #3: string id
    type                 INTEGER, -- #4: not used
    species              INTEGER, -- #5: not used
    star                 INTEGER, -- #6: frame 0 white, 1 green, 2 blue, 3 purple, 4 orange
    icon                 INTEGER, -- #7: icon id
    Power                INTEGER, -- #8: might that it adds to its boss
    State_type           INTEGER, -- #9: what it does: 0 nothing, 1 bullet group, 2 call enemies, 3 revive, 11 to 18 hurt
                                  -- enemies of one type, 21 to 26, 31 to 34 and 301 get a bonus, clear or heal, 27 and
                                  -- 29 special shields, 41 to 43 energy, 51 to 53, 61 and 62 help the other planes, 54 to
                                  -- 56 beams at the plane, 101 and 102 nukes, 201 sprint, 205 lightning, 206 change plane,
                                  -- 401 and 501 to 505 marks at the start, 601 to 604 other bullets, 605 circle of damage;
                                  -- others are never created
    automatic            INTEGER, -- #10: 0 fires by itself and costs energy; else the player fires it; 1 also keeps to
                                  -- Skills_num_max
    probability          INTEGER, -- #11: out of 1001: 1 or less never, 1002 always
    Skills_num_max       INTEGER, -- #12: how many may wait for the player
    Skills_cd            INTEGER, -- #13: seconds, below 1 none
    Num_type             INTEGER, -- #14: 1 num is an amount, 2 and 3 per mille
    num                  INTEGER, -- #15: damage, healing, energy, seconds; State_type 604: bullet_group id
    Conditions_type      INTEGER, -- #16: 0 and 1 fight starts, 2 hurt, 3 hit points at or below Conditions per mille, 4 killed
                                  -- by one heavy hit, 5 and 8 kill, 6 seconds, 7 damage dealt, 9 boss killed, 10 normal enemy
                                  -- killed, 11 enemy nearer than, 12 enemy farther than, 13 revived, 14 critical hit, 15 hit
                                  -- points full, 21 fight starts (skills of all gods), 22 plane comes, 23 plane goes, 24 plane
                                  -- dies, 101 bullet upgrade or super mode, 102 super mode, 103 shield, 104 electromagnetic
                                  -- shield, 105 king light used
    Conditions           INTEGER, -- #17: threshold of types 2, 3, 5, 6, 7, 11, 12
    num1                 TEXT,    -- #18: State_type 601 to 603: bullet_group ids for the bullet levels 0 to 4 joined by "|"
    Release_type         INTEGER, -- #19: not used
    `Release`            INTEGER, -- #20: not used
    bullet_group_id      INTEGER, -- #21: State_type 1
    Enemy_group_id       INTEGER, -- #22: State_type 2: enemy_group.type
    target               INTEGER, -- #23: 0 enemies, 1 the owner, 2 all planes, 3 the other planes, 4 one of them, 5 the next
                                  -- plane to come
    Buff_id1             INTEGER, -- #24: buff_type id when the skill is done, 0 none
    Buff_id2             INTEGER, -- #25
    Buff_id3             INTEGER, -- #26
    Buff_id4             INTEGER, -- #27
    Skills_animation     INTEGER, -- #28: effect id shown before it acts, 0 none; State_type 605: animation id
    Skills_sound         INTEGER, -- #29: sound id, 0 none
    Skills_cut_animation INTEGER, -- #30: not used
    Skills_animation2    INTEGER, -- #31: effect id when the first one ends, 0 none
    Skills_animation3    INTEGER, -- #32
    cost_energy          INTEGER, -- #33
    Skill2               INTEGER, -- #34: skill id that follows, 0 none; only one with automatic 0
    Card_effects         INTEGER, -- #35: god id of the big show when the player fires it, 0 none
    name_effects         INTEGER  -- #36: 1 or more: the small show, with its name
);

-- Status effects on a plane or an enemy.
CREATE TABLE buff_type (
    id            INTEGER,
    icon          INTEGER, -- not used
    name          INTEGER, -- not used (string id)
    describe      INTEGER, -- not used (string id)
    efficiency    INTEGER, -- effect id that follows its victim; State_type 6: animation id of a picture
    type          INTEGER, -- not used
    State_type    INTEGER, -- 1 invincible, 2 held, 3 steering reversed, 4 can't fire, 5 slowed, 6 slower enemy bullets, 7 more
                           -- healing, 8 no enemy fires, 11 to 13 hit points over time, 14 to 16 at the end, 17 to 19 bursts at
                           -- the end, 31 and 36 most hit points, 32 and 37 damage, 33 and 38 defence, 34 and 39 critical,
                           -- 35 and 40 toughness, 51 shield time, 52 electromagnetic time, 53 super time, 63 to 66 immune to
                           -- 2 to 5, 67 to lost hit points, 68 to lost defence; others are never created
    time_interval INTEGER, -- seconds between two actions, below 1 none
    Time          INTEGER, -- seconds it lasts
    num_type      INTEGER, -- 1 num is an amount, 2 per mille of the hit that brought it, 3 per mille of the victim's own
    num           INTEGER, -- above 0 heals or raises, below 0 hurts or lowers; State_type 6: speed, per mille
    scope         INTEGER, -- points, State_type 17 to 19
    Remove_type   INTEGER, -- 0 good, 1 bad: kept off by invincibility
    repeat        INTEGER, -- on one victim: 0 once, 1 at most Repeat_num times, else any number
    Repeat_num    INTEGER,
    Finish_type   INTEGER, -- not used
    finish        INTEGER  -- not used
);


-- Campaign and story ----------------------------------------------------------------------------------------------------------

CREATE TABLE tollgate_chapter (
    id               INTEGER, -- the last two digits number the panel on the map; the normal campaign shows 1 to 9
    id_tollgate_type INTEGER, -- 200 endless, 500 hero, 600 PVP; 400 is never shown; any other from 1 to 600: normal campaign
    name             INTEGER, -- string id
    brief            INTEGER  -- string id
);

-- The stages, in the order of the rows.
CREATE TABLE tollgate_section (
    id                  INTEGER, -- section id: normal stages chapter x 1000 + place (1001), hero stages 70000 + chapter x 100 +
                                 -- place (70101), 60001 to 69999 endless, 80000 to 89999 PVP (80000 when a boss names none)
    id_tollgate_chapter INTEGER,
    id_tollgate         INTEGER, -- number of the stage in its mode: 1, 2, 3 without a gap, 8 for each chapter
    name                INTEGER, -- string id
    brief               INTEGER, -- string id
    type                INTEGER, -- 101 blue, 102 yellow and 103 boss point of the campaign, 200 endless, 500 hero, 600 PVP
    boss_icon           INTEGER, -- animation id of the boss
    power               INTEGER, -- might that the stage asks for; sets the damage limits
    physical            INTEGER, -- not used
    times               INTEGER, -- not used
    reward_icon1        INTEGER, -- item type id of a reward of the first victory, 0 none
    reward_icon2        INTEGER, -- of each, as the fourth
    reward_icon3        INTEGER, -- of later ones
    reward_icon4        INTEGER,
    money               INTEGER, -- not used
    reward1             INTEGER, -- not used
    reward2             INTEGER, -- not used
    reward3             INTEGER, -- not used
    reward4             INTEGER, -- not used
    pre_battle          INTEGER, -- type 500: section id to pass before the hero campaign opens; the last one that is not
                                 -- 0 counts
    item_num            INTEGER, -- not used
    activation          INTEGER, -- boss id that the first clear unlocks, 0 none; 1001 also opens the planet base
    activation_god      INTEGER, -- god id that the first clear unlocks, 0 none
    assistant           INTEGER  -- assistant id, 0 none
);

-- The scripts of the stages, played in the order of the rows.
CREATE TABLE tollgate_data (
    id                  INTEGER, -- not 0; not used otherwise
    `when`              REAL,    -- seconds after the row before it, or after its own wait
    who                 INTEGER, -- 100 music, 102 background, 200 sound, 201 effect, 300 enemy, 500 boss, 800 wait for all
                                 -- enemies, 803 wait for all but types 3 and 4, 820 boss of a PVP stage, 905 end; any other
                                 -- value holds the script for ever
    what                INTEGER, -- id of the sound, map, effect or enemy that who brings in
    id_tollgate_section INTEGER
);

CREATE TABLE tollgate_endless (
    id                  INTEGER, -- only 20 is read
    tollgate_section_id TEXT     -- section ids joined by ",", at least one, all of the endless mode
);

-- A plane with a god that helps in a stage.
CREATE TABLE assistant (
    id    INTEGER, -- 1 or more
    god   TEXT,    -- "god id,number|"; each pair must end with "|"
    plane TEXT,    -- "item type id,level|" for each piece; each pair must end with "|"
    word  INTEGER, -- string id of what the pilot is told when it comes
    might INTEGER
);

-- Speakers of the story.
CREATE TABLE role (
    id   INTEGER,
    name INTEGER, -- string id; 1700001 is the player's own name
    icon INTEGER  -- icon id
);

CREATE TABLE plot (
    id                  INTEGER, -- order of the lines of one section and stage
    id_tollgate_section INTEGER,
    id_stage            INTEGER, -- 1 at the start, 2 before the boss, 3 after the boss
    id_role             INTEGER, -- must exist
    what                INTEGER  -- string id
);

-- Help talks, in the order of the rows.
CREATE TABLE help (
    id              INTEGER, -- #0
    `explain`       TEXT,    -- #1: designer's note
    help_id         INTEGER, -- #2: screen id, or god type * 1000; 18 must exist, it stands in for missing ones
    explain_text    TEXT,    -- #3: designer's note
    text            INTEGER, -- #4: string id
    explain_speaker TEXT,    -- #5: designer's note
    speaker_name    INTEGER, -- #6: string id, first line of a talk
    speaker_icon    INTEGER, -- #7: icon id, first line of a talk
    option          INTEGER  -- #8: 0 none; a touch opens the exchange 51 (equipment of a god) or 52 (chips of a god)
);

-- Pirates that raid the city.
CREATE TABLE robot (
    id                   INTEGER,
    name_string          INTEGER, -- string id
    head_icon            INTEGER, -- not used
    points               INTEGER, -- not used
    energy               INTEGER, -- not used
    boss1                TEXT,    -- "boss id", or "boss id,level,skill id,skill id,skill id,skill id"
    reward_participation TEXT     -- "kind,id,count"; kinds 1 to 5 only, and only the first record is shown
);


-- Gods, talents, players ------------------------------------------------------------------------------------------------------

-- One row for each star (1 to 5) and grade (1 to 4) that a god can reach. Every god needs star 1, grade 1 (the list) and star
-- 5, grade 4 (its card).
CREATE TABLE god (
    id               INTEGER, -- #0: type * 10000 + star * 100 + grade
    `explain`        TEXT,    -- #1: designer's note
    name             INTEGER, -- #2: string id
    describe         INTEGER, -- #3: string id
    head_icon        INTEGER, -- #4: icon id
    unread5          INTEGER, -- #5: not used
    lev_limit        INTEGER, -- #6: highest level, + 5 for each extra grade
    star_cost        TEXT,    -- #7: for the next star: item type ids joined by "|", 4 are shown
    grade_cost       TEXT,    -- #8: for the next grade: "item type id,count" of its chip
    skill1           INTEGER, -- #9: skill id
    skill2           INTEGER, -- #10
    skill3           INTEGER, -- #11
    skill4           INTEGER, -- #12
    atk              REAL,    -- #13
    atk_growth       REAL,    -- #14: this and each other growth: added by each level
    hp               REAL,    -- #15
    hp_growth        REAL,    -- #16
    defense          REAL,    -- #17
    defense_growth   REAL,    -- #18
    crit             REAL,    -- #19
    crit_growth      REAL,    -- #20
    toughness        REAL,    -- #21
    toughness_growth REAL,    -- #22
    unread23         REAL,    -- #23: not used
    unread24         REAL,    -- #24: not used
    unread25         REAL,    -- #25: not used
    unread26         REAL,    -- #26: not used
    unread27         REAL,    -- #27: not used
    unread28         REAL,    -- #28: not used
    unread29         TEXT,    -- #29: not used
    body_icon        INTEGER, -- #30: icon id
    suite            TEXT,    -- #31: item type ids of its equipment joined by "|", 4 are shown; the last digit is the lowest
                              -- tier that counts
    rarity           INTEGER, -- #32: 1 green, 2 purple, 3 orange
    job_icon         INTEGER, -- #33: icon id
    unread34         INTEGER, -- #34: not used
    level_icon       INTEGER, -- #35: icon id
    unread36         INTEGER, -- #36: not used
    hint             INTEGER, -- #37: string id of how to get it, 0 none
    formulation      TEXT     -- #38: what its equipment is exchanged for: at most 4 "item type id,count" joined by "|"; read
                              -- from the row of star 1, grade 1
);

CREATE TABLE god_lv (
    level        INTEGER, -- #0
    `explain`    TEXT,    -- #1: designer's note
    cost         TEXT,    -- #2: of the next level: "resource kind,amount" joined by "|"
    refund_vip0  TEXT,    -- #3: paid back when a god of this level is returned, for VIP level 0: reward text
    refund_vip1  TEXT,    -- #4
    refund_vip2  TEXT,    -- #5
    refund_vip3  TEXT,    -- #6
    refund_vip4  TEXT,    -- #7
    refund_vip5  TEXT,    -- #8
    refund_vip6  TEXT,    -- #9
    refund_vip7  TEXT,    -- #10
    refund_vip8  TEXT,    -- #11
    refund_vip9  TEXT,    -- #12
    refund_vip10 TEXT     -- #13
);

CREATE TABLE god_return (
    id                 INTEGER, -- #0: god id
    `explain`          TEXT,    -- #1: designer's note
    star_refund_vip0   TEXT,    -- #2: paid back for its stars, for VIP level 0: reward text
    star_refund_vip1   TEXT,    -- #3
    star_refund_vip2   TEXT,    -- #4
    star_refund_vip3   TEXT,    -- #5
    star_refund_vip4   TEXT,    -- #6
    star_refund_vip5   TEXT,    -- #7
    star_refund_vip6   TEXT,    -- #8
    star_refund_vip7   TEXT,    -- #9
    star_refund_vip8   TEXT,    -- #10
    star_refund_vip9   TEXT,    -- #11
    star_refund_vip10  TEXT,    -- #12
    grade_refund_vip0  TEXT,    -- #13: paid back for its grades
    grade_refund_vip1  TEXT,    -- #14
    grade_refund_vip2  TEXT,    -- #15
    grade_refund_vip3  TEXT,    -- #16
    grade_refund_vip4  TEXT,    -- #17
    grade_refund_vip5  TEXT,    -- #18
    grade_refund_vip6  TEXT,    -- #19
    grade_refund_vip7  TEXT,    -- #20
    grade_refund_vip8  TEXT,    -- #21
    grade_refund_vip9  TEXT,    -- #22
    grade_refund_vip10 TEXT     -- #23
);

-- Gods whose chips can be exchanged for one another.
CREATE TABLE god_group (
    groupId INTEGER, -- 1, 2, 3 without a gap: reading stops at the first missing one
    godStr  TEXT     -- god types joined by ","
);

-- Talents.
CREATE TABLE player_tech (
    id        INTEGER, -- 1 to 65535
    type      INTEGER, -- not used
    player_lv INTEGER, -- king level it needs
    pre_tech  TEXT,    -- "talent id,level" that it needs first, level 0 to 9; empty: none
    lv        TEXT,    -- one entry for each level joined by "|": "any,value,any"
    name      INTEGER, -- string id
    icon      INTEGER, -- icon id
    `desc`    INTEGER, -- string id of a text with one %d, the value
    class     INTEGER, -- tab 1 or 2
    percent   INTEGER  -- not 0: the values are tenths
);

-- What the city opens at each level.
CREATE TABLE player_lv (
    id         INTEGER, -- level of the city
    might      INTEGER, -- not used
    title      INTEGER, -- not used
    FunctionId TEXT,    -- string ids of the new features joined by ","; none may be empty or 0
    BaseId     INTEGER, -- planet base 1 to 5 that opens one level later, 0 none
    GroupId    INTEGER  -- plane group 1 to 4 that opens one level later, 0 none
);

-- Heads that players choose from, also signs of unions.
CREATE TABLE head (
    id   INTEGER, -- 1 to 127; 1 must exist
    icon INTEGER  -- icon id
);


-- Bosses and planet bases -----------------------------------------------------------------------------------------------------

CREATE TABLE boss (
    id               INTEGER, -- #0: boss id: type * 1000 + advance grade 1 to 4; the grade caps the level at 10, 20, 25, 30
    `explain`        TEXT,    -- #1: designer's note
    type             INTEGER, -- #2: id / 1000
    name             INTEGER, -- #3: string id
    icon             INTEGER, -- #4: icon id
    animation        INTEGER, -- #5: animation id
    hint             INTEGER, -- #6: string id of how to get it
    describe         INTEGER, -- #7: string id
    life             INTEGER, -- #8
    life_growth      INTEGER, -- #9: this and each other growth: added by each level
    attack           INTEGER, -- #10
    attack_growth    INTEGER, -- #11
    armor            REAL,    -- #12
    armor_growth     REAL,    -- #13
    crit             REAL,    -- #14
    crit_growth      REAL,    -- #15
    toughness        REAL,    -- #16
    toughness_growth REAL,    -- #17
    might            INTEGER, -- #18
    might_growth     INTEGER, -- #19
    tech             INTEGER, -- #20: boss_tech id; for a boss of level n, n takes the place of its last two digits
    skill1           INTEGER, -- #21: skill id shown in an empty slot 1
    section          INTEGER, -- #22: section id of the fight against it, 80000 to 89999
    skill2           INTEGER, -- #23: skill id shown in an empty slot 2
    skill3           INTEGER, -- #24
    skill4           INTEGER  -- #25
);

CREATE TABLE boss_tech (
    id        INTEGER, -- #0
    `explain` TEXT,    -- #1: designer's note
    name      INTEGER, -- #2: string id
    describe  INTEGER, -- #3: string id
    unread4   INTEGER, -- #4: not used
    effects   TEXT     -- #5: not used: "effect,value" joined by "|"
);

CREATE TABLE boss_advanced (
    id        INTEGER, -- #0: boss id
    `explain` TEXT,    -- #1: designer's note
    next_id   INTEGER, -- #2: boss id after the advance, 0 none
    gold      INTEGER, -- #3
    chip      INTEGER, -- #4: item type id of the chip, below 0 none
    chip_num  INTEGER  -- #5: chips needed
);

CREATE TABLE boss_upgrade (
    Level       INTEGER, -- level of the boss
    Cost_energy INTEGER, -- energy to leave this level
    cd          INTEGER, -- not used
    production  REAL,    -- energy a second that it makes on a base
    storage     INTEGER, -- energy that the player can store; 10000 at least
    base_id     INTEGER  -- planet base 1 to 5 that some level opens, 0 none
);

CREATE TABLE skills_upgrade (
    level INTEGER,
    cost  INTEGER  -- energy to change a skill of the level before
);

-- Planet bases.
CREATE TABLE base_amount (
    id              INTEGER, -- 1 to 5
    name            INTEGER, -- string id
    base_production REAL     -- energy a second without a boss
);


-- Unions ----------------------------------------------------------------------------------------------------------------------

-- Galaxies that unions fight over.
CREATE TABLE Starfields (
    id          INTEGER,
    name        INTEGER, -- string id
    icon        INTEGER, -- icon id
    describe    INTEGER, -- not used
    coordinates INTEGER, -- distance: (union id + this) mod constant 1247, + 1
    item_type   INTEGER, -- what it yields: 1 diamonds, 2 gold, 3 action points, 4 honour, 5 energy
    production  REAL     -- a second
);

CREATE TABLE Starfields_upgrade (
    lv          INTEGER, -- level of a galaxy, from 1
    Cost_energy INTEGER, -- energy of the union to leave this level
    bonus       INTEGER, -- more yield, per mille
    endurance   INTEGER  -- most durability
);

CREATE TABLE `union` (
    lv         INTEGER, -- level of a union: 1, 2, 3 without a gap
    exp        INTEGER, -- to the next level, not 0
    member     INTEGER, -- not used
    tech       TEXT,    -- techs in force, joined by "|": "any,value,icon id,string id of a text with one %d,string id of the
                        -- name"; no field may be empty
    inactive   TEXT,    -- one tech in the same form that this level will bring, or empty
    Starfields INTEGER  -- galaxies that it may hold
);


-- Events, tasks, shop ---------------------------------------------------------------------------------------------------------

-- Timed events with eight rewards for points and a ranking.
CREATE TABLE activity (
    id           INTEGER, -- #0
    `explain`    TEXT,    -- #1: designer's note
    explain2     TEXT,    -- #2: designer's note
    time_start   INTEGER, -- #3: unix seconds
    time_end     INTEGER, -- #4: unix seconds
    name         INTEGER, -- #5: string id
    dis          INTEGER, -- #6: string id; \r\n written out in the text breaks the line
    unread7      INTEGER, -- #7: not used
    points0      INTEGER, -- #8: points for reward 0; each more than the one before
    reward0      TEXT,    -- #9: reward text
    points1      INTEGER, -- #10
    reward1      TEXT,    -- #11
    points2      INTEGER, -- #12
    reward2      TEXT,    -- #13
    points3      INTEGER, -- #14
    reward3      TEXT,    -- #15
    points4      INTEGER, -- #16
    reward4      TEXT,    -- #17
    points5      INTEGER, -- #18
    reward5      TEXT,    -- #19
    points6      INTEGER, -- #20
    reward6      TEXT,    -- #21
    points7      INTEGER, -- #22
    reward7      TEXT,    -- #23
    ranking_type INTEGER, -- #24: ranking_reward.type
    unread25     INTEGER, -- #25: not used
    unread26     INTEGER, -- #26: not used
    icon0        INTEGER, -- #27: icon id of reward 0
    icon1        INTEGER, -- #28
    icon2        INTEGER, -- #29
    icon3        INTEGER, -- #30
    icon4        INTEGER, -- #31
    icon5        INTEGER, -- #32
    icon6        INTEGER, -- #33
    icon7        INTEGER  -- #34
);

-- The key is (type, id).
CREATE TABLE ranking_reward (
    id     INTEGER, -- ranks: 1, 2, 3 that rank, 4 to 10th, 5 to 50th, 6 to 100th, 7 to 200th, 8 to 500th, 9 to 2000th
    type   INTEGER, -- named by activity
    Reward TEXT,    -- reward text
    icon   INTEGER  -- not used
);

CREATE TABLE rank_world (
    id         INTEGER, -- not 0; not used otherwise
    rank       INTEGER, -- the row is for ranks up to this: 1, 5, 10, 50, 100, 500, 1000
    honor_rate REAL     -- honour a second
);

-- Tasks, vitality tasks and achievements.
CREATE TABLE mission (
    id            INTEGER, -- achievements: 50000 to 59999, the last two digits are the stars, 1 to 3
    `explain`     TEXT,    -- designer's note
    type          INTEGER, -- 134 rate the game, 135 invite, 140 like; vitality: 100 endless mode, 101 and 102 campaign,
                           -- 109 upgrade, 111 friends, 126 endless shop
    v_int1        INTEGER, -- not used
    v_int2        INTEGER, -- progress to reach, above 0
    v_int3        INTEGER, -- vitality for each step of progress
    v_string1     TEXT,    -- not used
    vip           INTEGER, -- VIP level it needs, 0 none
    card          INTEGER, -- not used
    icon          INTEGER, -- icon id
    name          INTEGER, -- string id
    dis           INTEGER, -- string id
    reward        TEXT,    -- reward text that ends with "|"
    time_start    INTEGER, -- not used
    time_end      INTEGER, -- not used
    daily         INTEGER, -- not used
    register_time INTEGER, -- not used
    time_dis      INTEGER, -- string id of when it runs
    star          INTEGER  -- frame 0 white, 1 green, 2 blue, 3 purple, 4 orange
);

-- The five chests of a day.
CREATE TABLE vitality (
    id        INTEGER, -- vitality that opens it: 20, 40, 60, 80, 100
    `explain` TEXT,    -- designer's note
    score     INTEGER, -- not used
    reward    TEXT     -- reward text that ends with "|", or its last record is lost
);

-- Seven rows, one for each day.
CREATE TABLE sign_reward (
    id      INTEGER, -- #0: not used
    day     INTEGER, -- #1: 1 to 7
    kind    INTEGER, -- #2: 1 diamonds, 2 gold
    amount  INTEGER, -- #3
    unread4 INTEGER  -- #4: not used
);

CREATE TABLE vip (
    id          INTEGER, -- #0: VIP level, 1 to constant 1212
    `explain`   TEXT,    -- #1: designer's note
    name        INTEGER, -- #2: string id
    need_points INTEGER, -- #3: paid points that it needs
    prize       TEXT,    -- #4: reward text, at most three records
    note        TEXT,    -- #5: not used
    icon        INTEGER, -- #6: icon id, large
    badge_icon  INTEGER, -- #7: icon id, beside names
    power       TEXT     -- #8: "any,value,icon id,string id of a text with one %d" joined by "|"
);

-- Loaded; no screen reads it.
CREATE TABLE vip_effect (
    card_type INTEGER, -- not 0
    time      INTEGER,
    name      INTEGER, -- string id
    dis       INTEGER, -- string id
    icon      INTEGER  -- icon id
);

CREATE TABLE shop (
    id         INTEGER, -- god cards: god id of the row with star 5, grade 4
    `explain`  TEXT,    -- designer's note
    shoptype   INTEGER, -- 0 gold, 1 endless props, 3 bombs in a fight, 5 energy
    itemtype   INTEGER, -- item type id
    num        INTEGER, -- how many one buys
    price_type INTEGER, -- 1 diamonds, 2 gold, 4 honour, 5 energy
    price      INTEGER,
    price_old  INTEGER, -- price before, 0 none
    is_random  INTEGER  -- not 0: yes
);

-- What the random prop of the endless mode can be.
CREATE TABLE random_buff (
    id      INTEGER,
    type    INTEGER, -- 1 sprints, 3 sprints after death, 4 a random piece of equipment
    v_real  REAL,    -- types 1 and 3: how many; 4: item type id
    dis     INTEGER, -- string id; 1300003 is a text with the level and name of the piece
    chance  INTEGER, -- not used
    v_real2 REAL,    -- type 4: level of the piece
    flod    INTEGER  -- not used
);

-- The first row of each type counts.
CREATE TABLE lottery (
    id          INTEGER,
    `explain`   TEXT,    -- designer's note
    type        INTEGER, -- kind of draw: 1, 10, 2, 3, 4
    level       INTEGER, -- not used
    itemid      INTEGER, -- item type id
    item_num    INTEGER, -- how many; also the count of random equipment in what a god pays back
    equip_level INTEGER  -- not used
);

CREATE TABLE lottery_type (
    id          INTEGER,
    `explain`   TEXT,    -- designer's note
    type        INTEGER, -- kind of draw: 1, 10, 2, 3, 4; the price is shown for 1 and 10
    level       INTEGER, -- not used
    probability INTEGER, -- not used
    cost        TEXT,    -- "resource kind,amount"
    atleast     INTEGER, -- not used
    gift        INTEGER, -- not used
    gift_num    INTEGER  -- not used
);
