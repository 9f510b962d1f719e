/*
 * Holds the pictures as plain text, to be changed by hand. In Cells a slash parts the rows, a
 * letter stands for a cell in the colour that Colors gives it, and # for a cell without one.
 * Colors lists its letters as pairs such as a=#FF4F6D, parted by spaces. Nothing here checks the
 * text, so the two strings of a Drawing have to be kept in step: a letter used in Cells needs its
 * pair in Colors, and the rows of a picture should stay equally long. Drawings only sorts the
 * entries into arrays, in the order they are written.
 */
namespace Varnok.Mazes;

/// <summary>A picture that appears while it is painted: the text that names it, its colours from <c>a</c> on, and its cells.</summary>
internal sealed record Drawing(string Name, string Colors, string Cells);

/// <summary>The pictures: three groups from small to large, three of things that belong together, and those of the days.</summary>
internal static class Drawings
{
    /// <summary>
    /// These are 7 to 9 cells wide and 6 to 8 rows high. The heart shows how to read an entry: its
    /// five slashes make six rows of seven cells, 42 in all. The letters fill 4, 7, 7, 5, 3 and 1
    /// of them, which is 27; two of these are b, the light spot at the left, and the other 25 are
    /// a. To widen it by a column, each of the six rows needs one more character.
    /// </summary>
    public static readonly Drawing[] Small =
    [
        new("heart", "a=#FF4F6D b=#FFB3C0", "#aa#aa#/abaaaaa/abaaaaa/#aaaaa#/##aaa##/###a###"),
        new("mushroom", "a=#F0453F b=#FFD9C2 c=#E8B98A", "##aaa##/#abaaa#/aaaabaa/abaaaaa/##ccc##/##ccc##/##ccc##"),
        new("apple", "a=#EF3E4A b=#FFA0A0 c=#8A5A3C d=#3DBB5E", "###cdd#/###cd##/#aa#aa#/abaaaaa/abaaaaa/aaaaaaa/#aaaaa#/##aaa##"),
        new("duck", "a=#FFD02E b=#FF8A1F c=#3A3560", "##aaa###/##aca###/bbaaa###/##aaa##a/##aaaaaa/##aaaaaa/###aaaa#/###b#b##"),
        new("house", "a=#E9503F b=#FFC36B c=#4FB4F0 d=#8A5A3C", "####a####/###aaa###/##aaaaa##/#aaaaaaa#/#bbbbbbb#/#bcbbddb#/#bbbbddb#/#bbbbddb#"),
        new("fish", "a=#FF8A2B b=#FFFFFF c=#3A3560 d=#FFC23C", "###aaa###/#aabaab#d/aaabaabdd/acabaabdd/aaabaabdd/#aabaab#d/###aaa###"),
    ];

    /// <summary>
    /// All of these are 9 cells wide and 9 or 10 rows high. The coloured cells of a picture need
    /// not touch: in the moon, the c in the third row and the one at the end of the fifth have # on
    /// all their open sides and stand alone as stars. A letter may also return in separate places,
    /// as b does in the lantern, where it is both the glow in the middle and the single cell at the
    /// bottom.
    /// </summary>
    public static readonly Drawing[] Medium =
    [
        new("moon", "a=#FFD84A b=#FFEFA8 c=#FFFFFF", "###aaaa##/##aaa####/#aaa###c#/#aba#####/#aba####c/#aaa#####/#aaaa###a/##aaaaaaa/###aaaaa#"),
        new("ghost", "a=#E9F0FF b=#3A3560 c=#FF8FB0", "##aaaaa##/#aaaaaaa#/#abaaaba#/aabaaabaa/aacaaacaa/aaabbbaaa/aaaaaaaaa/aaaaaaaaa/a#aa#aa#a"),
        new("rocket", "a=#F2F5FF b=#EF3E5A c=#3FB3F2 d=#FFB52E", "####b####/###bbb###/###aaa###/###aca###/###aca###/##baaab##/#bbaaabb#/#b#aaa#b#/###ddd###/####d####"),
        new("star", "a=#FFD02E b=#FFF2A6", "####a####/####a####/###aaa###/aaaabaaaa/#aabbbaa#/##aabaa##/##aaaaa##/#aaa#aaa#/#a#####a#"),
        new("owl", "a=#B0703C b=#FFFFFF c=#FF9A1F d=#E8B37A", "a#######a/aaaaaaaaa/abbbabbba/abcbabcba/abbbcbbba/aaaacaaaa/aadddddaa/aadddddaa/#addddda#/##c###c##"),
        new("lantern", "a=#E9453F b=#FFD84A c=#6A4A3A", "####c####/###ccc###/##aaaaa##/#aabbbaa#/aabbbbbaa/aabbbbbaa/#aabbbaa#/##aaaaa##/###ccc###/####b####"),
    ];

    /// <summary>
    /// All of these are 11 cells wide and 9 to 11 rows high. An odd width leaves a middle column,
    /// which pictures that mirror left and right are built around. The sixth row of the rainbow,
    /// abcddeddcba, runs from a at the edge to e in the middle and back, so a change on one side
    /// needs its twin on the other. The ship is not mirrored throughout: the flag in its second
    /// row, #####cbb###, lies to the right of the mast only.
    /// </summary>
    public static readonly Drawing[] Large =
    [
        new("rainbow", "a=#FF4F5E b=#FF9A2E c=#FFD92E d=#3CC46A e=#3AA6F5 f=#FFFFFF", "###aaaaa###/##abbbbba##/#abbcccbba#/abbccdccbba/abccdddccba/abcddeddcba/abcde#edcba/ffcde#edcff/ffff###ffff"),
        new("butterfly", "a=#FF6FA8 b=#FFD23F c=#4A3A78 d=#8A63E8", "#aa#c#c#aa#/aaaa#c#aaaa/aabaacaabaa/abbbacabbba/aabaacaabaa/#aaaacaaaa#/##dddcddd##/#ddbdcdbdd#/#dddd#dddd#/##dd###dd##"),
        new("cat", "a=#FF9F40 b=#FFFFFF c=#2F9E5B d=#FF7F9B e=#D9722A", "a#########a/aa#######aa/aaaaeeeaaaa/aaaaaeaaaaa/accaaaaacca/accaaaaacca/aaaabdbaaaa/eeabbbbbaee/#aabbbbbaa#/##aaaaaaa##"),
        new("ship", "a=#FFFFFF b=#E9503F c=#8A5A3C d=#3AA6F5", "#####c#####/#####cbb###/###aacaa###/##aaacaaa##/#aaaacaaaa#/#####c#####/ccccccccccc/#cccbcbccc#/ddcccccccdd/ddddddddddd"),
        new("snowman", "a=#F4F8FF b=#3A3560 c=#FF8A1F d=#E9453F", "###bbbbb###/###bbbbb###/##bbbbbbb##/###aaaaa###/###ababa###/###aacaa###/##ddddddd##/#aaaadaaaa#/#aaaabaaaa#/#aaaaaaaaa#/##aaabaaa##"),
        new("crown", "a=#FFC62E b=#EF3E5A c=#3FB3F2 d=#FFE88A", "b####c####b/a####a####a/aa##aaa##aa/aaa#aaa#aaa/aaaaaaaaaaa/adaadadaada/aaaaaaaaaaa/bbbbbbbbbbb/ddddddddddd"),
    ];

    /// <summary>
    /// Grouped by subject, so sizes vary freely: the penguin and the rabbit are 9 cells wide, the
    /// whale and the turtle 13. A colour may serve a single cell, as d does for the turtle's eye,
    /// the twelfth cell of its fourth row, #bbbbbbbbbcdc. No name occurs twice in any of the arrays
    /// of this class, so a new picture should bring a name of its own. The field is readonly, but
    /// that protects the array as a whole and not its elements.
    /// </summary>
    public static readonly Drawing[] Zoo =
    [
        new("frog", "a=#52B947 b=#FFFFFF c=#2E2A4A d=#C9EE8E e=#E9506A", "##aa###aa##/#abba#abba#/#abca#acba#/#aaaaaaaaa#/aaaaaaaaaaa/aeeeeeeeeea/aaaaaaaaaaa/#addddddda#/#aa#####aa#"),
        new("penguin", "a=#3F4A8A b=#FFFFFF c=#FF9A2E d=#2E2A4A", "##aaaaa##/#aaaaaaa#/#abbabba#/#abdbdba#/#abcccba#/aaabcbaaa/aabbbbbaa/aabbbbbaa/a#bbbbb#a/##abbba##/##cc#cc##"),
        new("snail", "a=#F5A850 b=#A85A2E c=#8CCB5E d=#2E2A4A", "##aaaaa##d#d/#aabbbaa#c#c/aabaaabaaccc/aabababaaccc/aabaabaaaccc/aaabbaaaaccc/#aaaaaaa#ccc/ccccccccccc#/#ccccccccc##"),
        new("whale", "a=#3A8FE0 b=#D5F0FF c=#2E2A4A d=#8FD8FF", "##d#d########/##ddd#####a#a/###d######aaa/##aaaaa####a#/#aaaaaaaa#aa#/aacaaaaaaaaa#/aaaaaaaaaaaa#/bbbbbbbaaaa##/#bbbbbbbaa###"),
        new("rabbit", "a=#F7F2FA b=#FF9DBB c=#3A3560", "#aaa#aaa#/#aba#aba#/#aba#aba#/#aba#aba#/#aaaaaaa#/aaaaaaaaa/aacaaacaa/aaaabaaaa/abaaaaaba/#aaaaaaa#/##aaaaa##"),
        new("turtle", "a=#2FA35B b=#1F7A48 c=#B5DE72 d=#2E2A4A", "###aaaaa#####/##aabaabaa###/#aaabaabaaccc/#bbbbbbbbbcdc/#aaabaabaaccc/ccccccccccccc/##ccc#ccc####"),
    ];

    /// <summary>
    /// Here # is more than a margin: in rows four to six of the doughnut, such as aaa###aaa, it
    /// forms a hole of three by three cells inside the picture. Letters mean something only within
    /// their own entry: c is a light brown in the cupcake and nearly white in the melon, so rows
    /// cannot be copied between pictures without their colours. The cupcake goes up to f; its rows
    /// of c and f in turn, #cfcfcfc#, make the folds of the paper.
    /// </summary>
    public static readonly Drawing[] Treats =
    [
        new("icecream", "a=#FF9EC0 b=#FFF3D6 c=#E0A055 d=#B8702F e=#E9304A", "####e####/###aaa###/##aaaaa##/##aaaaa##/#bbbbbbb#/#bbbbbbb#/#cdcdcdc#/##dcdcd##/##cdcdc##/###cdc###/####c####"),
        new("cupcake", "a=#FF8FB8 b=#FFE23F c=#C98A55 d=#4FB4F0 e=#E9304A f=#95592F", "####e####/###aaa###/##aabaa##/##aaaaa##/#adaaaba#/aaaaadaaa/#cfcfcfc#/#cfcfcfc#/##fcfcf##"),
        new("melon", "a=#F2455A b=#2E2A4A c=#F2F8DC d=#2FA35B", "dcaaaaaaaaacd/dcaabaaabaacd/dcaaaabaaaacd/#dcaaaaaaacd#/##dccaaaccd##/###ddcccdd###/#####ddd#####"),
        new("cherries", "a=#E5304A b=#FFB8C0 c=#8A5A3C d=#5DBB4A", "#####cddd#/####ccdddd/###cc#cdd#/##cc###c##/##c####c##/#aaa##aaa#/abaaaabaaa/aaaaaaaaaa/#aaa##aaa#"),
        new("doughnut", "a=#FF8FB8 b=#FFFFFF c=#D9964F d=#4FB4F0 e=#FFE23F", "##aaaaa##/#aabaaea#/aaaaadaaa/ada###aba/aaa###aaa/aea###ada/aaabaeaaa/caaaaaaac/#ccaaacc#/##ccccc##"),
        new("pineapple", "a=#F7B52E b=#CC7A1E c=#3DAA5A", "##c#c#c##/##ccccc##/###ccc###/##aabaa##/#abaabaa#/#baabaab#/#aabaaba#/#abaabaa#/#baabaab#/##baaba##/###aaa###"),
    ];

    /// <summary>
    /// Shapes differ most here: the car is 13 cells wide and 7 rows high, the balloon 9 wide and 11
    /// high. Details often span several rows and have to be moved together. A wheel of the car is a
    /// ring of c around one e, in cells two to four and ten to twelve of its last three rows;
    /// shifting only the row with e would break the ring. The balloon's basket hangs on two single
    /// cells of d, in the row ###d#d###.
    /// </summary>
    public static readonly Drawing[] Trips =
    [
        new("balloon", "a=#EF3E5A b=#FFD23F c=#8A5A3C d=#6A4A3A", "##baaab##/#bbaaabb#/abbaaabba/abbaaabba/abbaaabba/#bbaaabb#/##baaab##/###aaa###/###d#d###/###ccc###/###ccc###"),
        new("car", "a=#EF3E5A b=#BFE9FF c=#2E2A4A d=#FFD84A e=#D5DAEA", "###aaaaaa####/##abbabbba###/#aabbabbbaa##/aaaaaaaaaaaad/acccaaaaaccca/#cec#####cec#/#ccc#####ccc#"),
        new("umbrella", "a=#8A5CF0 b=#FFD23F c=#7A4A2E", "#####c#####/###baaab###/#abbaaabba#/aabbaaabbaa/aabbaaabbaa/#####c#####/#####c#####/#####c#####/##c##c#####/##cccc#####"),
        new("cactus", "a=#3DAA5A b=#FF7FB0 c=#C8643C d=#EE9A62", "####b####/###aaa###/a##aaa###/a##aaa##a/aaaaaa##a/###aaaaaa/###aaa###/##ddddd##/##ccccc##/###ccc###"),
        new("castle", "a=#D9CDF2 b=#EF3E5A c=#8A5A3C d=#4A3A78", "#b#######b#/bbb##b##bbb/aaa#bbb#aaa/ada#aaa#ada/aaaaadaaaaa/aaaaaaaaaaa/aaaacccaaaa/adaacccaada/aaaacccaaaa"),
        new("fir", "a=#2E9E5B b=#FFD23F c=#8A5A3C d=#EF3E5A e=#6FC3FF", "####b####/###aaa###/##aadaa##/###aaa###/##aaaaa##/#aeaaada#/##aaaaa##/#aadaaaa#/aaaaaeaaa/###ccc###/###ccc###"),
    ];

    /// <summary>They come after all others.</summary>
    public static readonly Drawing[] Last =
    [
        new("sunflower", "a=#FFC62E b=#8A5A3C c=#3DAA5A", "##aa#aa##/#aaaaaaa#/aaabbbaaa/#aabbbaa#/aaabbbaaa/#aaaaaaa#/##aacaa##/cc##c##cc/ccccccccc/#ccccccc#/###ccc###"),
        new("bee", "a=#FFD02E b=#3A3560 c=#DDF1FF", "####b#b####/####aaa####/###ababa###/cccbbbbbccc/cccaaaaaccc/#ccbbbbbcc#/###aaaaa###/####bbb####/####aaa####/#####b#####"),
        new("dog", "a=#D98E4A b=#FFFFFF c=#2E2A4A d=#8A5230 e=#FF7F9B", "#ddaaaaadd#/ddaaaaaaadd/ddaaaaaaadd/ddacaaacadd/ddaaabaaadd/#dabbbbbad#/##abcccba##/##abbcbba##/###bbebb###/####beb####"),
        new("teacup", "a=#EF5E8A b=#FFFFFF c=#E3ECF8 d=#9A5A32", "##c##c#####/##c##c#####/dddddddd###/aaaaaaaaaa#/aabaabaa#aa/aaaaaaaa##a/aabaabaa#aa/aaaaaaaaaa#/#aaaaaa####/bbbbbbbb###"),
        new("key", "a=#FFC62E b=#E59A1A", "##aaa########/#aaaaa#######/aaa#aaa######/aa###aaaaaaaa/aaa#aaa###b#b/#bbbbb####b#b/##bbb########"),
        new("gift", "a=#EF3E5A b=#FFD84A c=#C42744", "##bb###bb##/#bb#b#b#bb#/##bbbbbbb##/aaaaabaaaaa/aaaaabaaaaa/#ccccbcccc#/#aaaabaaaa#/#bbbbbbbbb#/#aaaabaaaa#/#aaaabaaaa#"),
        new("bell", "a=#FFC62E b=#E59A1A c=#6A4A3A d=#FFF2A6 e=#EF3E5A", "##ee#ee##/##eeeee##/###aaa###/##adaaa##/##adaaa##/#aadaaaa#/#adaaaaa#/bbbbbbbbb/aaaaaaaaa/###ccc###"),
        new("anchor", "a=#3F6AA0 b=#8FB8E8", "####aaa####/####a#a####/####aaa####/#bbbbbbbbb#/#bbbbbbbbb#/####aaa####/a###aaa###a/aa##aaa##aa/aaa#aaa#aaa/#aaaaaaaaa#/##aaaaaaa##/####aaa####"),
        new("sun", "a=#FFD02E b=#FF9A1F c=#3A3560 d=#EF5E4A", "#####b#####/#bb##b##bb#/#bbaaaaabb#/##aaaaaaa##/##acaaaca##/bbaaaaaaabb/##adaaada##/##aadddaa##/#bbaaaaabb#/#bb##b##bb#/#####b#####"),
        new("strawberry", "a=#EF3E4A b=#FFE9A0 c=#3DAA5A", "####c####/#ccccccc#/aacccccaa/abaacaaba/aaabaabaa/abaaaaaba/#aabaaba#/#aaaaaaa#/##ababa##/###aaa###/####a####"),
        new("carrot", "a=#FF8A1F b=#D9660C c=#3DAA5A", "#cc#c#cc#/#cc#c#cc#/##ccccc##/#aaaaaaa#/#aabbaaa#/#aaaaaaa#/##aaabb##/##aaaaa##/##bbaaa##/###aaa###/###aab###/####a####"),
        new("robot", "a=#8FB8E8 b=#3A3560 c=#FFD23F d=#EF3E5A", "#####d#####/#####b#####/##aaaaaaa##/##accacca##/##aaaaaaa##/##abbbbba##/####aaa####/aaaaaaaaaaa/a#aaadaaa#a/a#accdcca#a/b#aaaaaaa#b/###bb#bb###"),
        new("train", "a=#EF3E5A b=#3A3560 c=#FFD84A d=#BFE9FF e=#D5DAEA", "bbbbbbb###bbb/#addda####b##/#addda####b##/#aaaaaaaaaaa#/#aaaaaaaaaaaa/#cccccccccccc/#bbb#bbb#bbb#/#beb#beb#beb#/#bbb#bbb#bbb#"),
        new("lighthouse", "a=#EF3E5A b=#FFFFFF c=#FFD84A d=#3A3560 e=#3AA6F5", "####a####/###aaa###/ccdcccdcc/##ddddd##/###bbb###/###aaa###/###bbb###/##aaaaa##/##bbbbb##/##aaaaa##/#eeeeeee#/eeeeeeeee"),
        new("crab", "a=#F2543D b=#FFFFFF c=#2E2A4A", "a#a#######a#a/aaa##c#c##aaa/#a###a#a###a#/#aa#aaaaa#aa#/##aaaaaaaaa##/##aabaaabaa##/#aaaacccaaaa#/#a#aaaaaaa#a#/#a##a###a##a#"),
        new("dinosaur", "a=#52B947 b=#C9EE8E c=#2E2A4A d=#FF9A2E", "########aaaa#/########aacaa/########aaaaa/###d#d##aaa##/##ddddd#aaa##/a#aaaaaaaaa##/aaaaaaaaaaa##/#aabbbbbbaa##/##abbbbbba###/##aa###aa####/##aa###aa####"),
        new("chick", "a=#FFD84A b=#FFFFFF c=#2E2A4A d=#FF8A1F", "####a####/##aaaaa##/#aaaaaaa#/#acaaaca#/#aadddaa#/aaaaaaaaa/babababab/bbbbbbbbb/bbbbbbbbb/#bbbbbbb#/##bbbbb##"),
        new("pumpkin", "a=#FF8A1F b=#D9660C c=#3DAA5A d=#3A2A4A", "#####cc####/#####c#####/#aabaaabaa#/aaabaaabaaa/aaddaaaddaa/aaaaadaaaaa/aadaaaaadaa/aadddddddaa/aaabaaabaaa/#aabaaabaa#"),
        new("octopus", "a=#8A63E8 b=#FFFFFF c=#2E2A4A d=#D5C2FF", "###aaaaa###/##aaaaaaa##/##abbabba##/##abcacba##/##aaaaaaa##/##aadddaa##/#aaaaaaaaa#/aa#a#a#a#aa/a##a#a#a##a/aa#a#a#a#aa"),
        new("kite", "a=#EF3E5A b=#FFD23F c=#3AA6F5 d=#3DAA5A e=#8A5A3C", "####a####/###aab###/##aaabb##/#aaaabbb#/cccccdddd/#ccccddd#/##cccdd##/###ccd###/####c####/####e####/##bbebb##/####e####"),
        new("cake", "a=#FF8FB8 b=#FFFFFF c=#FFD23F d=#C98A55 e=#3AA6F5", "##c##c##c##/##e##e##e##/#bbbbbbbbb#/#babababab#/#aaaaaaaaa#/#aaaaaaaaa#/bbbbbbbbbbb/bababababab/aaaaaaaaaaa/ddddddddddd"),
    ];
}
