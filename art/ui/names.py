"""Maps pictures to the names that the game uses for them: pictures() returns {picture: [names]}."""
from pathlib import Path

# Heroes in the order of the roster: id, letters and number of the head pictures.
HEROES = '''501 LS 5, 504 WD 2, 502 SE 3, 503 WS 4, 505 RK 1, 500 WL 6, 506 LK 7, 499 KW _KW, 498 MS _MS, 508 TWLT 8, 509 HR 9, 510 WLGD 10, 507 SWD 11, 511 YK 12, 512 NF 13, 513 QN 14,
1001 TS 15, 1002 LF 16, 1003 MT 17, 1004 FLT 18, 1005 PLMY 19, 1006 XW 20, 1007 BLZ 21, 1008 KZ 22'''.split(',')

BOSSES = '''ZEKL 11 TWLS 12 ZEXES 13 ZEJJXES 14 SWD 15 KLNS 16 ZETBL 17 CJDRF 18 ZEHEW 20 BLKM 23 ZEDLS 24 MORVANE 29 ASMTDRF 30 DLMK 31 JEMEW 32 FLSK 33 GLWSK 34 Tolvek 35'''.split()
ELEMENTS = 'all light dark wind water fire earth'.split()

# Pattern of the names, then {inserted text: picture}.
SERIES = {
    'UI_main_rank{}': dict(zip('C B A S SS SSS'.split(), 'rank_C rank_B rank_A rank_S rank_SS rank_SSS'.split())),
    'UI_main_hero{}': dict(zip('C B A S SS SSS'.split(), 'rank_C rank_B rank_A rank_S rank_SS rank_SSS'.split())),
    'UI_main_sign{}': {1: 'type_power', 2: 'type_speed', 3: 'type_mind'},
    'UI_DropItem_kuang{}': {0: 'cell_5', 1: 'cell_4', 2: 'cell_3', 3: 'cell_2', 4: 'cell_1', 5: 'cell_0'},
    'UI_equipCard_zz{}': {stars: f'card_{stars}' for stars in range(1, 6)},
    'UI_equipCard_layer{}': {stars: f'card_{stars}' for stars in range(1, 6)},
    'UI_equipCard_btn{}': {'_a': 'slot_0', 1: 'slot_fire', 2: 'slot_light', 3: 'slot_wind', 4: 'slot_dark', 5: 'slot_earth', 6: 'slot_water'},
    'UI_equipCard_sx_{}': {i + 1: f'elem_{element}' for i, element in enumerate(ELEMENTS)},
    'UI_equipCard_ic_{}': {i: f'elem_{element}' for i, element in enumerate(ELEMENTS)},
    'UI_cardRefind_zs{}': {2: 'mark_unlock', 3: 'mark_lock'},
    'UI_pvp_rank_{}': {i: f'division_{i}' for i in range(1, 8)},
    'UI_paihang_{}': {i: f'place_{i}' for i in range(1, 4)},
    'UI_playerIcon_{}': {1: 'hero_501', 2: 'hero_503', 3: 'hero_506', 4: 'hero_500', 5: 'hero_498', 6: 'hero_508'},
    'UI_playerIcon_{}p': {1: 'hero_501', 2: 'hero_503', 3: 'hero_506', 4: 'hero_500', 5: 'hero_498', 6: 'hero_508'},
    'UI_smallMap_box{}': {0: 'chest_wood', 1: 'chest_silver', 2: 'chest_gold'},
    'UI_smallMap_box_op{}': {0: 'chest_wood_open', 1: 'chest_silver_open', 2: 'chest_gold_open'},
    'UI_Expedition_area{}': {0: 'world_harbour', 1: 'world_jungle', 2: 'world_canyon', 3: 'world_ice', 4: 'world_works'},
    'UI_icon_{}': dict(life='stat_life', Strength='stat_attack', agility='stat_speed', Defense='stat_defence', Vigor='stat_crit', Intellect='stat_mind',
                       light='elem_light', dark='elem_dark', water='elem_water', fire='elem_fire', wind='elem_wind', land='elem_earth', chop='attr_chop', sword='attr_sword',
                       heal='attr_heal', ancient='attr_ancient', armour='attr_armour', brilliant='attr_brilliant', fist='attr_fist', merit='attr_merit',
                       scorching='attr_scorch', shield='attr_shield', spear='attr_spear', speed='attr_speed'),
    'UI_buff_{}': dict(light='elem_light', dark='elem_dark', wind='elem_wind', water='elem_water', fire='elem_fire', land='elem_earth',
                       crit='state_crit', poison='state_poison', poison_lv='state_poison', burst='state_blast'),
    'UI_fight_3_0{}': {i: f'hit_{i}' for i in range(10)},
    'gethurt_{}': {i: f'hit_{i}' for i in range(10)},
    'UI_duel_num_2_0{}': {i + 1: f'num_{i}' for i in range(10)},
    'zhongjishilian_{}': {2: 'node', 3: 'node_next', 10: 'node_lock'},
    'baoxiang_{}': {'08': 'chest_silver', '03': 'chest_gold'},
    'chengzhang_gift_{}': {10: 'pack_grow_3', 11: 'pack_grow_5', 12: 'pack_grow_7', 21: 'pack_grow_8'},
    'leitaisai_result_{}': {3: 'glow_win', 4: 'glow_lose'},
    'PVP_{}': {1: 'sign_win', 2: 'sign_lose'},
    '{}': dict(UI_cirt='stat_crit', UI_HolyUpgrade_rainbowstone='relic_stone', UI_pic_card='card_back', UI_pvpLoading_lmr0='hero_none',
               UI_shop_libao6='shop_diamond_2', wlgd_size='pack_286', wlgd_size_1='pack_286'),
}


def pictures():
    found = {}

    def name(picture, *names):
        found.setdefault(picture, []).extend(names)

    for line in (Path(__file__).resolve().parent / 'icons/items.txt').read_text('utf8').splitlines():
        if line[0] != '#':
            number, picture, _ = line.split()
            name(picture, f'item_{number}')
    for slot, words in enumerate(HEROES):
        hero, letters, number = words.split()
        for skin in '', '_1', '_2':
            name(f'hero_{hero}{skin}', f'UI_pvp_head_{letters}{skin}', f'UI_head{number}{skin}')
            name(f'head_{hero}{skin}', f'UI_modeeq_hero{slot}{skin}')
            if skin:
                name(f'hero_{hero}{skin}', f'item_{hero}{skin}')
    for code, monster in zip(BOSSES[::2], BOSSES[1::2]):
        name(f'monster_{monster}', f'UI_boss_{code}')
    for form, series in SERIES.items():
        for end, picture in series.items():
            name(picture, form.format(end))
    return found
