/*
 * Shows a combo value and closes after showTime seconds. Each NextSecond routine waits one second,
 * lowers the count, and either starts the next through UpdateData or closes.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.VENNIC;

/// <summary>How many enemies were hit without a miss.</summary>
public class PanelCombo : Informer
{
    public Text? comboValueText;

    /// <summary>Seconds.</summary>
    public int showTime = 9;

    private int _counter;
    private int _comboValue;
    private Routine? _second;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _counter = showTime;
        _comboValue = parameters.Get<int>();
        UpdateData();
    }

    private void UpdateData()
    {
        comboValueText?.Value = DeviceText.Whole(_comboValue);
        // The old routine is stopped first, because two of them would lower _counter twice a
        // second when the panel is shown anew.
        StopRoutine(_second);
        _second = StartRoutine(NextSecond());
    }

    private IEnumerator NextSecond()
    {
        yield return new WaitSeconds(1);
        _counter--;
        if (_counter > 0) UpdateData();
        else Close();
    }
}
