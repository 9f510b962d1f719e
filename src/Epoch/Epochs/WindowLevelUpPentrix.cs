using Varnok.Engine;

namespace Varnok;

/// <summary>Announces a new rank. It stays until the player has closed it, whatever page is asked for meanwhile.</summary>
public class WindowLevelUpPentrix : Window
{
    public Button? additionalCloseButton;
    public Text? levelName;
    public Text? levelNumber;
    public Text? levelDescription;

    [ContentKey("text")]
    public string rankNameKey = "ranks.name";

    [ContentKey("text")]
    public string ranksDescriptionKey = "ranks.description";

    [ContentKey("text")]
    public string levelNumberKey = "";

    public override void Reaction(Message message, object?[] parameters)
    {
        if (ToClose) base.Reaction(message, parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        var level = (parameters.Get<IRank>() ?? RankSystem?.Current)?.Level;
        levelName?.Value = rankNameKey.Translate().Format(level);
        levelDescription?.Value = ranksDescriptionKey.Translate().Format(level);
        levelNumber?.Value = levelNumberKey.Translate().Format(level);
    }

    public override void Init()
    {
        base.Init();
        additionalCloseButton.OnPress(() => Close());
    }
}
