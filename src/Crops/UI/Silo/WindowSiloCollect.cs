using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Empties the silo, once or twice over.</summary>
public class WindowSiloCollect : WindowLorrish
{
    public Button? btnCollect;
    public Button? btnDouble;
    public Text? val;
    public Image? picture;

    private RectTransform? _silo;

    public override void Init()
    {
        base.Init();
        btnCollect.OnPress(() =>
        {
            Pages.Open(Page.Base);
            Collect(1);
        });
        btnDouble.OnPress(Double);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        val!.Value = Lorrish.Silos.IdleProfit.ToFormatNumberLorrish(3);
        picture.Show(Lorrish.Silos.PictureOf(Lorrish.Silos.CurrentGrade));
        _silo = parameters.Get<Button>()?.Object.Rect;
    }

    private void Double()
    {
        var price = Lorrish.Row.siloDoublePrice;
        if (!price.Check(Profile!))
        {
            Pages.Open(Page.AdsError);
            return;
        }

        Pages.Open(Page.Base);
        Watch(price, () =>
        {
            Lorrish.AdsComplete();
            Collect(2);
        });
    }

    private void Collect(int times)
    {
        Tell(Message.SiloCollect, _silo);
        Lorrish.Silos.Collect(times);
    }
}

/// <summary>Hands the silo over.</summary>
public class WindowSiloReceive : WindowLorrish
{
    public Button? btnAction;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() =>
        {
            Tell(Message.SiloReceived);
            Pages.Open(Page.Base);
        });
    }
}
