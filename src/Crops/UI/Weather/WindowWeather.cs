using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Offers weather for a film. The first time is a gift: one has to know what one is asked for.</summary>
public abstract class WindowWeather : WindowLorrish
{
    protected static void ShowPay(Image? film, DataResource soFar) => film.Show(soFar.Value > 0 ? "icons/ads" : "UI/Icons/Elements/Gift");

    protected void Enjoy(DataTimeBonus weather, DataResource soFar, Action then)
    {
        if (soFar.Value > 0)
        {
            Watch(done => weather.Buy(Profile!, true, done), () =>
            {
                then();
                Lorrish.AdsComplete();
            });
        }
        else if (weather.Activate())
        {
            then();
        }
    }
}
