namespace Varnok;

/// <summary>
/// What a message on the bus says. The numbers are stored in content: never renumber. The line above a message tells what it
/// carries, in this order; one without a line carries nothing. Where it has several forms, read by type and leave the others alone.
/// </summary>
public enum Message
{
    None = -1,
    /// <summary>ButtonKey, ButtonMode.</summary>
    Button = 0,
    /// <summary>Axis, float value. Or Dictionary{int, float}: all axes by their number.</summary>
    Axis = 1,
    /// <summary>WeaponClass.</summary>
    WeaponUsed = 2,
    /// <summary>
    /// On the weapon: HitType, SurfaceMaterial?, Vector3 point, Vector3 normal. On the body: Clamper hitPoints, Transform
    /// performer; or HitType, float damage. To the interface: float damage, Vector3 point, Transform body, ColliderType, HitRole. A
    /// tap on the world: Vector3 point, SceneObject.
    /// </summary>
    Hit = 3,
    /// <summary>DestroyType. A broken thing adds int breaker; a unit says int team, int viewId, int performer, bool head, DestroyType.</summary>
    Destroy = 4,
    /// <summary>Vector3 velocity, float speed. Or int direction: the camera has gone a layer up or down.</summary>
    Movement = 5,
    /// <summary>Vector3 point, Ray. Either may be missing.</summary>
    Aiming = 6,
    /// <summary>IUnitController?, Transform? of the unit that is led now.</summary>
    Choose = 7,
    /// <summary>int player. Or PController: the vehicle that is boarded; nothing when it is left.</summary>
    Use = 8,
    /// <summary>Transform? target.</summary>
    Targetting = 9,
    /// <summary>Nothing, or bool: true for a thing that is set up again.</summary>
    Respawn = 10,
    /// <summary>LogLevel, string line, SceneObject?, string[]? stack.</summary>
    Debug = 11,
    /// <summary>Cheat, float value, string word.</summary>
    Cheat = 12,
    /// <summary>int shell, int performer, Vector3 place, Quaternion, Transform? target, Vector3 goal, Vector3[]? way, Settings, int team.</summary>
    ShellRequest = 13,
    /// <summary>Settings of the weapon.</summary>
    UpdateAmmo = 14,
    /// <summary>Vector3[] way of the throw.</summary>
    WeaponPrepared = 15,
    /// <summary>int seconds, GamePhase. From the match itself: float seconds, int phase. In the arena: int seconds.</summary>
    Timer = 16,
    /// <summary>GamePhase. From the match itself: int phase.</summary>
    GamePhase = 17,
    /// <summary>SettingName, float current, float most. Of the magazine: float inside, float in reserve.</summary>
    ParameterChanged = 18,
    /// <summary>int unit, when one is chosen. Or Transform? of the unit that has come.</summary>
    VennicChase = 19,
    /// <summary>
    /// In the shop: int weapon, ItemShopType, WeaponSlot, int place. In a match: the IWeaponBehaviour taken into the hand.
    /// The shop's weapon once more, looked up: IWeaponEntity, int id, WeaponClass, WeaponSlot, int place.
    /// </summary>
    WeaponChase = 20,
    Spawn = 21,
    /// <summary>bool show, BattleResult, ResultContext, as far as they are known. Statistics and awards pass it on with their List{StatisticItem}.</summary>
    Result = 22,
    /// <summary>bool true.</summary>
    Exit = 23,
    /// <summary>StatisticParameter, float amount, bool add.</summary>
    StatisticUpdate = 24,
    /// <summary>int reactor, int player.</summary>
    UsedReactor = 25,
    /// <summary>Transform of what can be used now.</summary>
    SetCurrentInteract = 26,
    /// <summary>string name, int viewId. In the arena: PlayerHaslow.</summary>
    Connected = 27,
    /// <summary>int team.</summary>
    Disconnected = 28,
    Say = 29,
    SignIn = 30,
    /// <summary>Nothing: begin. Or GameMode, bool true, with int players before them where they are chosen. From the scenes: string scene, IMapEntity.</summary>
    ToBattle = 31,
    /// <summary>string text. A near miss: double reward, string text, Transform. The tower: bool, true when it begins to grow and false when it stands.</summary>
    Annoncement = 32,
    /// <summary>int map, string path, bool isBattle, IMapEntity.</summary>
    LevelLoaded = 33,
    /// <summary>float share, 0 to 1.</summary>
    LevelLoading = 34,
    /// <summary>bool rewarded (an advertisement was watched), BattleResult.</summary>
    ToHangar = 35,
    /// <summary>IHighlightable.</summary>
    Highlighted = 36,
    TranslateAll = 37,
    /// <summary>WarningMsg, Page to return to. Or string text.</summary>
    Warning = 38,
    /// <summary>ReferenceType, string id, bool: a unit is bought without the shop, a bonus without a congratulation. Or ItemShop.</summary>
    ItemShopBuy = 39,
    /// <summary>ItemShop.</summary>
    ItemShopSelect = 40,
    /// <summary>List{Unit}, List{ShopEntity}. Or ItemLevelLink: the link to an epoch that has come.</summary>
    EntitiesInited = 41,
    /// <summary>ShopEntity?, int place.</summary>
    ItemChange = 42,
    /// <summary>Unit.</summary>
    EntityUpdated = 43,
    /// <summary>ItemShop.</summary>
    ItemShopClick = 44,
    /// <summary>WindowTabs, ItemShopType.</summary>
    TabShopSelect = 45,
    ToShop = 46,
    FromShop = 47,
    /// <summary>int weapon, ItemShopType, bool true. Without parameters it asks for the thing that is shown.</summary>
    AddToStackNew = 48,
    /// <summary>string path in lower case, bool inBackground.</summary>
    LoadLevelRequest = 49,
    /// <summary>
    /// Page, Page to return to, and whatever the page's windows are to know. The hub sends it; to open a page, use
    /// <see cref="Pages"/>. Sent directly, it shows a window while <see cref="IUI.CurrentPage"/> stays.
    /// </summary>
    SetPage = 50,
    ShopInited = 51,
    ToGameMode = 52,
    ToSettings = 53,
    UpdateProfileInfo = 54,
    /// <summary>SettingGroup.</summary>
    SettingsGroupClick = 55,
    /// <summary>OptionsGroupType, Dictionary{OptionType, IOptionEntity}.</summary>
    OptionSet = 56,
    OptionGet = 57,
    /// <summary>ItemOption.</summary>
    OptionSave = 59,
    /// <summary>List{IOptionEntity}.</summary>
    SettingsInit = 60,
    /// <summary>bool true.</summary>
    InitOptions = 61,
    OptionCancel = 62,
    /// <summary>
    /// OptionsGroupType, Dictionary{OptionType, IOptionEntity}; a changed volume adds OptionType, object value. At the
    /// start: OptionType, float value.
    /// </summary>
    OptionApply = 63,
    SettingsSave = 64,
    BattleMenuToExit = 65,
    Shot = 66,
    /// <summary>bool near. In the arena: float share of the way out.</summary>
    Zoom = 67,
    /// <summary>float value, OptionType.</summary>
    OptionChanged = 68,
    OptionRefresh = 69,
    StartLogIn = 70,
    /// <summary>bool true.</summary>
    GetTip = 71,
    /// <summary>TipEntity.</summary>
    SendTip = 72,
    ShowTab = 73,
    /// <summary>int place in the line of weapons.</summary>
    SetWeapon = 74,
    ExitMenu = 75,
    ExitMenuReturn = 76,
    BattleMenuToBase = 77,
    ScrollClick = 78,
    BuyDetailedEntity = 79,
    SwitchWeapon = 80,
    /// <summary>What <see cref="IExplosionSystem.Explosion"/> was called with: int performer, int team, Vector3 place, Settings.</summary>
    Explosion = 81,
    OptionOk = 82,
    /// <summary>string question, Page to go to; Page.None ends the game.</summary>
    ApplyExitWindow = 83,
    /// <summary>Nothing: the button. Then, from the window: Page to go to, bool true.</summary>
    ApplyWindowApply = 84,
    ApplyWindowCancel = 85,
    /// <summary>bool lock.</summary>
    LockCursor = 86,
    EndPause = 87,
    /// <summary>string question, Page to go to.</summary>
    ApplyExitWindowData = 88,
    MainMenuToExit = 89,
    /// <summary>Nothing: asks. The answer: bool true, List{int} weapons.</summary>
    SetStackElements = 90,
    /// <summary>Page that was left. Or bool true: the question for a rating was declined.</summary>
    CancelPage = 91,
    Disconnect = 92,
    GetAudioSource = 93,
    /// <summary>AudioSource?, AudioSourceType, ItemAudioSource.</summary>
    SetAudioSource = 94,
    /// <summary>int team, int score.</summary>
    SetTeamScore = 95,
    RespawnRequest = 96,
    /// <summary>string time, GamePhase.</summary>
    BattleTime = 97,
    RespawnMessage = 98,
    /// <summary>int team.</summary>
    SetTeam = 99,
    /// <summary>int left, int seconds, string icon, Transform. Or int: one more than there are now.</summary>
    GrenadesUse = 100,
    /// <summary>As <see cref="GrenadesUse"/>.</summary>
    TurretUse = 101,
    ToEquipment = 102,
    ShowDropedItem = 103,
    ViewInteractiveUse = 104,
    WeaponDropped = 105,
    StackChecked = 106,
    /// <summary>WeaponSlot, int place, int weapon.</summary>
    StackChange = 107,
    /// <summary>WeaponSlot, int weapon, List{StackItem} line of weapons.</summary>
    StackWeaponTaken = 108,
    /// <summary>WeaponSlot, int weapon.</summary>
    ProfileWeaponChase = 109,
    InitSlots = 110,
    /// <summary>int place.</summary>
    DeselectSlot = 111,
    RefreshDebug = 112,
    /// <summary>
    /// The question: string title, string text, ItemOperationType, ShopEntity. The answer: bool true, bool isApplied,
    /// ShopEntity?, ItemOperationType.
    /// </summary>
    ItemShopOperation = 113,
    ItemShopOperationAply = 114,
    ItemShopOperationCancel = 115,
    /// <summary>AnimationType, then its value: bool, int or float. Hands get a HandsAnimationType.</summary>
    AnimationRequest = 116,
    /// <summary>
    /// MessageType.Request, ItemShopType, int place, bool allowsEmpty, ShopEntity? worn. MessageType.Answer, ShopEntity,
    /// bool true. A season: ReferenceType.Seasons, long order.
    /// </summary>
    SelectItem = 117,
    /// <summary>int thing.</summary>
    EntitySell = 118,
    /// <summary>ItemShop.</summary>
    ItemDoubleClick = 119,
    /// <summary>MessageType.</summary>
    RefreshShopItemStats = 120,
    /// <summary>string key of the text, int credits, int experience.</summary>
    BattleAchieveRequest = 121,
    /// <summary>float strength.</summary>
    Recoil = 122,
    /// <summary>LocalSync, NamePlate, bool isFriend.</summary>
    HighlighlerCreated = 123,
    /// <summary>EffectTarget, Transform? place.</summary>
    EffectRequest = 124,
    /// <summary>bool show: the view through the scope.</summary>
    ShowWindowRequest = 125,
    /// <summary>IRank. In a match: int rank, int frags up to the next one, 0 for the last.</summary>
    RankUp = 126,
    /// <summary>int frags since the last rank.</summary>
    FragUp = 127,
    /// <summary>int sound, bool stop. Or EffectTarget.</summary>
    SoundRequest = 128,
    AxisVector = 129,
    /// <summary>bool down.</summary>
    Crouch = 130,
    Jump = 131,
    Reload = 132,
    /// <summary>SpeedState, float speed.</summary>
    SpeedChanged = 133,
    /// <summary>WindowType.</summary>
    WindowOpened = 134,
    /// <summary>WindowType.</summary>
    WindowClosed = 135,
    /// <summary>IModel?</summary>
    ModelInstantiated = 136,
    BattleMessage = 138,
    /// <summary>string who, string whom, string key of what happened, string icon, int team.</summary>
    BattleMessageRequest = 139,
    ItemShopChase = 140,
    /// <summary>int thing.</summary>
    DestroyObjectRequest = 141,
    /// <summary>int thing.</summary>
    DestroyObjectReceive = 142,
    /// <summary>WeaponSlot, bool on.</summary>
    HighlightItem = 143,
    /// <summary>As <see cref="SetPage"/>. Sent by <see cref="Pages"/>.</summary>
    RequestPage = 144,
    NextItem = 145,
    /// <summary>List{ICustomizationSlot}.</summary>
    ItemsInited = 146,
    /// <summary>int step: 1, -1, or 0 to ask for the present one.</summary>
    NextSkin = 147,
    /// <summary>UnitSkin.</summary>
    SkinSet = 148,
    /// <summary>AnimationType that has ended.</summary>
    AnimationResponse = 149,
    PickedUp = 150,
    /// <summary>int thing, Vector3 point, float force, float radius.</summary>
    FracturedRequest = 151,
    /// <summary>As <see cref="FracturedRequest"/>.</summary>
    FracturedReceive = 152,
    /// <summary>string text. In the arena: TimeBonusLogic.</summary>
    BattleInformation = 153,
    /// <summary>NetEvent, then what belongs to it: INetPlayer (the dead one first, then the killer) or int.</summary>
    NetMessageReceive = 154,
    DestroyPlayerRequest = 155,
    ImpactApplied = 156,
    /// <summary>Transform, VehicleDromlet or UnitTanvel: the unit, as its game knows it.</summary>
    UnitInstantiated = 157,
    ItemDropped = 158,
    NextUnit = 159,
    FoundObject = 160,
    ToMatchMaker = 161,
    JoinRoom = 162,
    ProfileLoaded = 163,
    /// <summary>StaticType of the service that ends.</summary>
    DestroyStatic = 164,
    /// <summary>IDraggableObject? that is dragged.</summary>
    DragEvent = 165,
    PrivatePolicyAgreed = 166,
    /// <summary>int stars.</summary>
    Rate = 167,
    SetSound = 168,
    SetMusic = 169,
    LoginChange = 170,
    /// <summary>RectTransform of the merged unit.</summary>
    MergeUnit = 171,
    PutUnitToWay = 172,
    ReturnUnit = 173,
    /// <summary>DataPlant, DataLootBoxLorrish.</summary>
    OpenBox = 174,
    Exchange = 175,
    OthersClick = 176,
    /// <summary>bool near.</summary>
    ZoomPercent = 177,
    Earnings = 178,
    ServerClick = 179,
    LocalClick = 180,
    LandingBox = 181,
    /// <summary>string text or its key, int seconds. For one panel only: string name, string text, long seconds.</summary>
    ShowWarning = 182,
    /// <summary>Clamper time.</summary>
    AutoShotTimer = 183,
    /// <summary>float share, 0 to 1.</summary>
    LoadingProgress = 184,
    /// <summary>The record or row that was tapped; then ReferenceType in the arena, Page.SkinOffer for a skin on offer.</summary>
    ItemClick = 185,
    /// <summary>int kills.</summary>
    Kills = 186,
    /// <summary>bool hide. Without it they show.</summary>
    HidePanels = 187,
    /// <summary>Page, object? for its window.</summary>
    InformerShow = 188,
    OwnKilled = 189,
    SwitchCamera = 190,
    SetVibration = 191,
    CreateRoom = 193,
    SlotClick = 194,
    SetBlood = 194,
    RequestAchievment = 195,
    RequestLogin = 196,
    RequestLeaderboard = 197,
    /// <summary>DataUnitVennic?</summary>
    RentSkin = 198,
    /// <summary>int amount, bool false, bool true, bool true: a coin on its way.</summary>
    AddMoney = 199,
    TowerBuild = 200,
    /// <summary>int achievement.</summary>
    AchieveIncrement = 201,
    UpdateDaily = 202,
    /// <summary>The message itself.</summary>
    DailyNotification = 203,
    DailyClaim = 204,
    /// <summary>Page.</summary>
    SetStartPage = 205,
    DailyNewMonth = 206,
    /// <summary>long step.</summary>
    TutorialStepComplete = 207,
    /// <summary>PopupType, then its amount (double) or text (string).</summary>
    NewPopup = 208,
    TutorialCompleted = 209,
    /// <summary>Transform to point at, bool true. Or bool false: away with it.</summary>
    ShowHand = 210,
    /// <summary>AdsBase.</summary>
    ResetADSTimer = 211,
    /// <summary>RequestADSType, string placement.</summary>
    RequestADS = 212,
    DragUnitStart = 300,
    DragUnitEnd = 301,
    /// <summary>int seconds, string text. Or bool true: hide it.</summary>
    ShowSimplePanel = 302,
    /// <summary>GardenMode.</summary>
    GardenModeChanged = 500,
    /// <summary>
    /// In the garden: Image? coin, IItemSlot. A creature in another epoch: long epoch, Vector3 from, ReferenceUnitPentrix;
    /// then, as it arrives, bool true, long epoch.
    /// </summary>
    IncomeCollected = 501,
    NextSeason = 502,
    ShopNotification = 503,
    BonusCloud = 504,
    /// <summary>Image? icon, ItemSlot.</summary>
    ExpCollected = 505,
    /// <summary>RectTransform? silo.</summary>
    SiloCollect = 506,
    ToHarvest = 507,
    /// <summary>PlantPair.</summary>
    HarvestAnimation = 508,
    /// <summary>int group of the plot, IItemSlot, bool isEmpty.</summary>
    SlotHarvested = 509,
    /// <summary>PlantCountMode.</summary>
    GardenPCMModeChanged = 510,
    SiloReceived = 511,
    SiloOffer = 512,
    /// <summary>DataPlant?, bool isDuplicate.</summary>
    PartFound = 513,
    /// <summary>long open plots.</summary>
    SlotOpened = 514,
    BoxReceived = 515,
    RemakeChain = 516,
    ChainRewardReady = 517,
    /// <summary>int step.</summary>
    ChainAdsStep = 518,
    AllSlotsHarvested = 519,
    /// <summary>DataQuest.</summary>
    QuestStateChanged = 520,
    QuestsNotification = 521,
    /// <summary>Nothing, or RectTransform? from where they fly.</summary>
    SeedsAnimation = 522,
    /// <summary>bool pause, bool hidePanels.</summary>
    PauseGame = 601,
    /// <summary>double amount that is about to fly in. Or bool true: all have come.</summary>
    CheckAddMoney = 602,
    /// <summary>ReferenceLootBox?, Vector3 place.</summary>
    Reward = 603,
    /// <summary>Vector3 place.</summary>
    BossDie = 604,
    /// <summary>Transform of who feels it, Sprite? or string, float seconds.</summary>
    ShowEmotion = 605,
    /// <summary>bool block.</summary>
    BlockMovement = 606,
    /// <summary>Page to which the settings lead back.</summary>
    LastPage = 607,
    /// <summary>int seconds to show the strip. Or bool true: the button was pressed.</summary>
    Subscribe = 701,
    /// <summary>float share, 0 to 1.</summary>
    GameProgress = 702,
    /// <summary>UTParams with the link's tag.</summary>
    TextBoxLink = 901,
    BonusSwitch = 1001,
    GameProgressReset = 1003,
    /// <summary>DataUnitPentrix, ItemUnitPentrix? target, ItemUnitPentrix? dragged.</summary>
    SelectBranch = 1004,
    /// <summary>SocialNetwork.</summary>
    Authentification = 1005,
}
