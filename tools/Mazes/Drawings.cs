namespace Varnok.Mazes;

/// <summary>A picture that appears while it is painted: the text that names it, its colours from <c>a</c> on, and its cells.</summary>
internal sealed record Drawing(string Name, string Colors, string Cells);

/// <summary>The pictures, from small to large.</summary>
internal static class Drawings
{
    public static readonly Drawing[] Small =
    [
        new("heart", "a=#FF4F6D b=#FFB3C0", "#aa#aa#/abaaaaa/abaaaaa/#aaaaa#/##aaa##/###a###"),
        new("mushroom", "a=#F0453F b=#FFD9C2 c=#E8B98A", "##aaa##/#abaaa#/aaaabaa/abaaaaa/##ccc##/##ccc##/##ccc##"),
        new("apple", "a=#EF3E4A b=#FFA0A0 c=#8A5A3C d=#3DBB5E", "###cdd#/###cd##/#aa#aa#/abaaaaa/abaaaaa/aaaaaaa/#aaaaa#/##aaa##"),
        new("duck", "a=#FFD02E b=#FF8A1F c=#3A3560", "##aaa###/##aca###/bbaaa###/##aaa##a/##aaaaaa/##aaaaaa/###aaaa#/###b#b##"),
        new("house", "a=#E9503F b=#FFC36B c=#4FB4F0 d=#8A5A3C", "####a####/###aaa###/##aaaaa##/#aaaaaaa#/#bbbbbbb#/#bcbbddb#/#bbbbddb#/#bbbbddb#"),
        new("fish", "a=#FF8A2B b=#FFFFFF c=#3A3560 d=#FFC23C", "###aaa###/#aabaab#d/aaabaabdd/acabaabdd/aaabaabdd/#aabaab#d/###aaa###"),
    ];

    public static readonly Drawing[] Medium =
    [
        new("moon", "a=#FFD84A b=#FFEFA8 c=#FFFFFF", "###aaaa##/##aaa####/#aaa###c#/#aba#####/#aba####c/#aaa#####/#aaaa###a/##aaaaaaa/###aaaaa#"),
        new("ghost", "a=#E9F0FF b=#3A3560 c=#FF8FB0", "##aaaaa##/#aaaaaaa#/#abaaaba#/aabaaabaa/aacaaacaa/aaabbbaaa/aaaaaaaaa/aaaaaaaaa/a#aa#aa#a"),
        new("rocket", "a=#F2F5FF b=#EF3E5A c=#3FB3F2 d=#FFB52E", "####b####/###bbb###/###aaa###/###aca###/###aca###/##baaab##/#bbaaabb#/#b#aaa#b#/###ddd###/####d####"),
        new("star", "a=#FFD02E b=#FFF2A6", "####a####/####a####/###aaa###/aaaabaaaa/#aabbbaa#/##aabaa##/##aaaaa##/#aaa#aaa#/#a#####a#"),
        new("owl", "a=#B0703C b=#FFFFFF c=#FF9A1F d=#E8B37A", "a#######a/aaaaaaaaa/abbbabbba/abcbabcba/abbbcbbba/aaaacaaaa/aadddddaa/aadddddaa/#addddda#/##c###c##"),
        new("lantern", "a=#E9453F b=#FFD84A c=#6A4A3A", "####c####/###ccc###/##aaaaa##/#aabbbaa#/aabbbbbaa/aabbbbbaa/#aabbbaa#/##aaaaa##/###ccc###/####b####"),
    ];

    public static readonly Drawing[] Large =
    [
        new("rainbow", "a=#FF4F5E b=#FF9A2E c=#FFD92E d=#3CC46A e=#3AA6F5 f=#FFFFFF", "###aaaaa###/##abbbbba##/#abbcccbba#/abbccdccbba/abccdddccba/abcddeddcba/abcde#edcba/ffcde#edcff/ffff###ffff"),
        new("butterfly", "a=#FF6FA8 b=#FFD23F c=#4A3A78 d=#8A63E8", "#aa#c#c#aa#/aaaa#c#aaaa/aabaacaabaa/abbbacabbba/aabaacaabaa/#aaaacaaaa#/##dddcddd##/#ddbdcdbdd#/#dddd#dddd#/##dd###dd##"),
        new("cat", "a=#FF9F40 b=#FFFFFF c=#2F9E5B d=#FF7F9B e=#D9722A", "a#########a/aa#######aa/aaaaeeeaaaa/aaaaaeaaaaa/accaaaaacca/accaaaaacca/aaaabdbaaaa/eeabbbbbaee/#aabbbbbaa#/##aaaaaaa##"),
        new("ship", "a=#FFFFFF b=#E9503F c=#8A5A3C d=#3AA6F5", "#####c#####/#####cbb###/###aacaa###/##aaacaaa##/#aaaacaaaa#/#####c#####/ccccccccccc/#cccbcbccc#/ddcccccccdd/ddddddddddd"),
        new("snowman", "a=#F4F8FF b=#3A3560 c=#FF8A1F d=#E9453F", "###bbbbb###/###bbbbb###/##bbbbbbb##/###aaaaa###/###ababa###/###aacaa###/##ddddddd##/#aaaadaaaa#/#aaaabaaaa#/#aaaaaaaaa#/##aaabaaa##"),
        new("crown", "a=#FFC62E b=#EF3E5A c=#3FB3F2 d=#FFE88A", "b####c####b/a####a####a/aa##aaa##aa/aaa#aaa#aaa/aaaaaaaaaaa/adaadadaada/aaaaaaaaaaa/bbbbbbbbbbb/ddddddddddd"),
    ];
}
