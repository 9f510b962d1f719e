using Varnok.Engine;

namespace Varnok;

/// <summary>Music that suits the light of the present epoch.</summary>
public class MusicPentrix : MusicController
{
    private const long FirstClear = 3;

    private DataEpochsPentrix? _epochs;

    protected override void Init()
    {
        base.Init();
        _epochs = GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);
        Follow(_epochs, Choose);
        Choose();
    }

    private void Choose() => Play(_epochs?.Current?.Epoch >= FirstClear ? "clear" : "warm");
}
